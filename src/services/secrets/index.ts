export { secrets } from './secrets';
export type { Secrets } from './secrets.types';
