import { getFirebaseUser } from '@/services/firebase';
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

/** A log-out signs the Firebase apps out a moment before the screens close, which still listen. */
const isRefusedAfterLogOut = (error: unknown, appName?: string) =>
  (error as { code?: unknown } | undefined)?.code === 'permission-denied' &&
  !getFirebaseUser(appName);

export function reportReadFailure(
  error: unknown,
  descriptor: QueryDescriptor,
  appName?: string,
  documentId?: string,
) {
  if (isRefusedAfterLogOut(error, appName)) return;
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
