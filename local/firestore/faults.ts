import { setTimeout as wait } from 'node:timers/promises';
import type { Failures, RequestKind } from '../failures';
import { RpcError } from './rpcError';

/**
 * Lets a fault that was asked for happen. Faults go by the path of the document or collection, not
 * by the address of the request, which is the same for most of them.
 */
export async function waitForFailure(
  failures: Failures,
  kind: RequestKind,
  path: string,
  connection: { drop(): void },
) {
  const failure = failures.next('firestore', path, kind);
  if (failure?.delayMs) await wait(failure.delayMs);
  if (failure?.drop) {
    connection.drop();
    throw new RpcError('UNAVAILABLE', 'The connection was dropped, as asked for.');
  }
  if (failure?.status) throw RpcError.fromHttpStatus(failure.status, 'This failure was asked for.');
}
