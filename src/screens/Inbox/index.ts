export { createInboxRoutes } from './routes';
export { StreamProvider } from './StreamProvider';
