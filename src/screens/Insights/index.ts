export { useHasRecentReviews } from './recentActivity';
export { useFetchDashboardApi } from './useFetchDashboardApi';
export { useInLifeOptimisation } from './useInLifeOptimisation';
