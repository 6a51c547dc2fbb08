import { QueryClient } from '@tanstack/react-query';
import { QUERY_CLIENT_DEFAULT_OPTIONS } from '@/config';
import { memberStore } from '@/services/sessionEnd';

/** The one cache of what the servers answered. */
export const queryClient = memberStore(
  new QueryClient({ defaultOptions: QUERY_CLIENT_DEFAULT_OPTIONS }),
);
