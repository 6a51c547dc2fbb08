export { isAvailabilityEnabled } from './Availability/availabilityRules';
export { useAvailability } from './Availability/useAvailability';
export { useProfileDescription } from './Description/useProfileDescription';
export { useSearchCategories } from './SearchCategories/useSearchCategories';
