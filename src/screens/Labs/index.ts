export { labsRoutes } from './routes';
