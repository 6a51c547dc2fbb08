export { getPliStatus } from './pliStatus';
export { insuranceRoutes } from './routes';
export { useInsurance } from './useInsurance';
