export { isFresh, type Refresh } from './freshness';
export { useNow, useToday } from './useNow';
