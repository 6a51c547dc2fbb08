import { useState } from 'react';
import type { QueryDescriptor } from './descriptor';

function queryKey(descriptor: QueryDescriptor, appName?: string) {
  const { collection, doc, sub, queryFilters, compositeFilter, paginationOptions } = descriptor;
  const pages = paginationOptions && {
    ...paginationOptions,
    startAfter: paginationOptions.startAfter?.id,
  };
  return JSON.stringify([appName, collection, doc, sub, queryFilters, compositeFilter, pages]);
}

/** Gives the first of equal descriptors, so that one made anew while drawing doesn't restart its listener. */
export function useStableDescriptor<T>(descriptor: QueryDescriptor<T>, appName?: string) {
  const key = queryKey(descriptor, appName);
  const [kept, keep] = useState({ key, descriptor });
  if (kept.key === key) return kept.descriptor;
  keep({ key, descriptor });
  return descriptor;
}
