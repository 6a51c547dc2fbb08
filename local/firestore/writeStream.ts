import type { Failures } from '../failures';
import type { Database } from './database';
import { type Connection, dropConnection, waitForFailure } from './faults';
import { type Json, recordOf, recordsOf } from './json';
import { permissionDenied } from './rpcError';
import type { Access } from './rules';
import type { Channel } from './webChannel';
import { commitWrites, targetOf } from './writes';

/** Checks and carries out what a caller wants to write. */
export async function write(
  database: Database,
  access: Access,
  failures: Failures,
  writes: readonly Json[],
  connection: Connection,
) {
  const paths = writes.map(one => targetOf(database.root, one));
  const failure = paths[0]
    ? await waitForFailure(failures, 'write', paths[0], connection)
    : undefined;
  if (!paths.every(access.canWrite)) throw permissionDenied();
  const result = commitWrites(database, writes, access.uid);
  if (failure?.loseAnswer) dropConnection(connection);
  return result;
}

/** One client's queue of writes. */
export class WriteStream {
  private answerCount = 0;

  constructor(
    private readonly database: Database,
    private readonly access: Access,
    private readonly channel: Channel,
    private readonly failures: Failures,
  ) {}

  async receive(message: unknown): Promise<void> {
    const { writes } = recordOf(message);
    this.answerCount += 1;
    const streamToken = Buffer.from(String(this.answerCount)).toString('base64');
    if (!writes) {
      this.channel.send({ streamId: this.channel.id, streamToken });
      return;
    }
    const { database, access, failures, channel } = this;
    const result = await write(database, access, failures, recordsOf(writes), channel);
    channel.send({ streamToken, ...result });
  }

  close() {}
}
