export { overrideFeatureFlagsRoutes } from './routes';
