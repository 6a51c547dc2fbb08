export { isFresh, type Refresh } from './freshness';
export { useNow } from './useNow';
