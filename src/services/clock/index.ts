export { isFresh, type Refresh } from './freshness';
export { useToday } from './useToday';
