export { getPliStatus } from './pliStatus';
export { useInsurance } from './useInsurance';
