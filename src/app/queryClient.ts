import { QueryClient } from '@tanstack/react-query';
import { QUERY_CLIENT_DEFAULT_OPTIONS } from '@/config';
import { onSessionEnd } from '@/services/sessionEnd';

/** The one cache of what the servers answered. */
export const queryClient = new QueryClient({ defaultOptions: QUERY_CLIENT_DEFAULT_OPTIONS });

onSessionEnd(() => queryClient.clear());
