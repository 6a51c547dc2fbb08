export { useHasRecentReviews } from './recentActivity';
export { dashboardRoutes } from './routes';
export { useFetchDashboardApi } from './useFetchDashboardApi';
export { type InLifeOptimisation, useInLifeOptimisation } from './useInLifeOptimisation';
