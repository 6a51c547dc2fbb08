export { useCampaigns } from './hooks/useCampaigns';
export { daysLeftOfThisMonth } from './rules/budget';
