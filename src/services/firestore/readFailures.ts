import { captureException } from '@/services/telemetry';
import type { PaginationOptions, QueryDescriptor } from './descriptor';

/** A cursor is a whole document: only its id belongs into a report. */
const describePagination = ({ startAfter, ...options }: PaginationOptions) =>
  startAfter ? { ...options, startAfter: startAfter.id } : options;

export function createFirestoreErrorContext(descriptor: QueryDescriptor, appName?: string) {
  const { collection, doc, sub, paginationOptions, queryFilters, compositeFilter } = descriptor;
  return {
    extra: {
      ...(appName && { appName }),
      collection,
      ...(doc && { doc }),
      ...(sub && { subcollection: sub }),
      ...(paginationOptions && { paginationOptions: describePagination(paginationOptions) }),
      ...(queryFilters && { queryFilters: JSON.stringify(queryFilters) }),
      ...(compositeFilter && { compositeFilter: JSON.stringify(compositeFilter) }),
    },
  };
}

export function reportReadFailure(
  error: unknown,
  descriptor: QueryDescriptor,
  appName?: string,
  documentId?: string,
) {
  const { sentryContext } = descriptor;
  captureException(error, {
    ...sentryContext,
    extra: {
      ...createFirestoreErrorContext(descriptor, appName).extra,
      ...(documentId && { documentId }),
      ...sentryContext?.extra,
    },
  });
}
