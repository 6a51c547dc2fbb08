import type { AddressInfo } from 'node:net';
import { Failures } from '../failures';
import { close, createHttpServer, listen } from '../http';
import { Database } from './database';
import { answerDocuments } from './documentsApi';
import { ListenStream } from './listenStream';
import { invalidArgument } from './rpcError';
import { accessOf } from './rules';
import type { FirestoreStore } from './store';
import { type OpenStream, WebChannelServer } from './webChannel';
import { WriteStream } from './writeStream';

export interface FirestoreOptions {
  store: FirestoreStore;
  port: number;
  host?: string;
  failures?: Failures;
  log?: (line: string) => void;
}

const STREAMS = new Map<string, typeof ListenStream | typeof WriteStream>([
  ['Listen', ListenStream],
  ['Write', WriteStream],
]);

/** Cloud Firestore for all projects on one port. */
export async function startFirestore(options: FirestoreOptions) {
  const {
    store,
    port,
    host = '127.0.0.1',
    failures = new Failures(),
    log = console.error,
  } = options;

  const openStream: OpenStream = ({ rpc, project, authorization }, channel) => {
    const Stream = STREAMS.get(rpc);
    if (!Stream) throw invalidArgument(`No such stream: ${rpc}`);
    const access = accessOf(authorization, project);
    return new Stream(new Database(store, project), access, channel, failures);
  };
  const streams = new WebChannelServer(openStream, log);

  const server = createHttpServer(
    [
      {
        name: 'firestore',
        path: '',
        routes: [
          ['*', '/google.firestore.v1.Firestore/:rpc/channel', streams.handle],
          [
            '*',
            '/v1/projects/:project/databases/(default)/documents*',
            request => answerDocuments(request, store, failures),
          ],
        ],
      },
    ],
    // Faults go by the path of the document, which only this service knows.
    { failures: new Failures(), log },
  );
  await listen(server, port, host);
  return {
    port: (server.address() as AddressInfo).port,
    async stop() {
      streams.closeAll();
      await close(server);
    },
  };
}
