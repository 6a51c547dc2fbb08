export { StatusPill } from './StatusPill';
export { StatusPillV2 } from './StatusPillV2';
