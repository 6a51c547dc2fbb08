export { unauthenticatedRoutes } from './routes';
export { Welcome } from './Welcome';
