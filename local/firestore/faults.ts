import { setTimeout as wait } from 'node:timers/promises';
import type { Failures, RequestKind } from '../failures';
import { RpcError } from './rpcError';

export interface Connection {
  /** The caller has ended the request. */
  readonly isClosed?: boolean;
  drop(): void;
}

export function dropConnection(connection: Connection): never {
  connection.drop();
  throw new RpcError('UNAVAILABLE', 'The connection was dropped, as asked for.');
}

/**
 * Lets a fault that was asked for happen. Faults go by the path of the document or collection, not
 * by the address of the request, which is the same for most of them.
 */
export async function waitForFailure(
  failures: Failures,
  kind: RequestKind,
  path: string,
  connection: Connection,
) {
  const failure = failures.next('firestore', path, kind);
  if (failure?.delayMs) await wait(failure.delayMs);
  // A delayed request never arrives if its caller has ended it meanwhile.
  if (failure?.drop || connection.isClosed) dropConnection(connection);
  if (failure?.status) throw RpcError.fromHttpStatus(failure.status, 'This failure was asked for.');
  return failure;
}
