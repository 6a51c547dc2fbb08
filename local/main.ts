/*
 * Starts all local services in one process around a single shared state object. The stores are
 * created first and filled with seeds, then the back end begins to watch them, and only then do
 * the servers open their ports, so no client sees half-planted data. Firestore, auth, storage and
 * the trades API each have a port; the other services share one and are told apart by their paths.
 * The caller gets the seeded accounts and a function that stops everything. Run as a script, it
 * also prints how to sign in.
 */
import { networkInterfaces } from 'node:os';
import { pathToFileURL } from 'node:url';
import { Accounts } from './accounts';
import { PORTS, type Ports } from './addresses';
import { startAuth } from './auth/server';
import { startBackEnd } from './backEnd/start';
import { createPricing } from './campaigns/pricing';
import { createCampaigns } from './campaigns/service';
import { website } from './campaigns/website';
import { Chat } from './chat/chat';
import { createChatService } from './chat/service';
import { attachChatSocket } from './chat/socket';
import { createCommunications } from './communications/service';
import { createControlDesk } from './control/service';
import { Failures } from './failures';
import { startFirestore } from './firestore/server';
import { FirestoreStore } from './firestore/store';
import { close, createHttpServer, type HttpOptions, listen } from './http';
import { createIdentity } from './identity/service';
import { createJobsBoard } from './jobsBoard/service';
import type { Local } from './local';
import { createMemberData } from './memberData/service';
import { createMembersPrivate } from './membersPrivate/service';
import { createNotificationSettings } from './notificationSettings/service';
import { createImages } from './pages/images';
import { createMembersArea } from './pages/membersArea';
import { createPhoneFrame } from './pages/phoneFrame';
import { vetting } from './pages/vetting';
import { webApp } from './pages/webApp';
import { createPublicApi } from './publicApi/service';
import { Pushes } from './push/pushes';
import { createRemoteConfig } from './remoteConfig/service';
import { Requests } from './requests';
import { plantQuotePdfs } from './seeds/hartley/quotePdfs';
import { plantSeeds } from './seeds/plantSeeds';
import { switchOnShowcase } from './seeds/showcase';
import { ObjectStore, startStorage } from './storage/server';
import { createTelemetry } from './telemetry/service';
import { createTradesApi } from './trades/service';
import { createVideos } from './videos/service';

export interface LocalServicesOptions {
  /** Loopback unless somebody opens the services to a phone on the same network. */
  host?: string;
  ports?: Ports;
  /** Where the app runs, if it is to be shown off: with every feature on, and in a phone's frame. */
  showcaseUrl?: string;
}

/** How devices name this machine: once it is open to the network, by its address there. */
function nameOf(host: string) {
  // Other devices can't use "localhost", so for any other host the machine's first external IPv4
  // address is taken, or the host as given if there is none.
  if (host === '127.0.0.1') return 'localhost';
  const addresses = Object.values(networkInterfaces()).flatMap(entries => entries ?? []);
  return addresses.find(({ family, internal }) => family === 'IPv4' && !internal)?.address ?? host;
}

/** Starts everything that the app talks to in the emulator environment. */
export async function startLocalServices({
  host = process.env.BWK_LOCAL_HOST || '127.0.0.1',
  ports = PORTS,
  showcaseUrl,
}: LocalServicesOptions = {}) {
  // Fixed before any server listens, because the identity server is built with it. The port must
  // therefore be a real one: 0, for a port of the system's choice, would end up in the address.
  const origin = `http://${nameOf(host)}:${ports.services}`;
  const accounts = new Accounts();
  // One instance of each store for all services: a write through one of them is visible to the
  // others at once. The identity server gets the same accounts object.
  const local: Local = {
    accounts,
    chat: new Chat(),
    failures: new Failures(),
    identity: createIdentity(accounts, origin),
    origin,
    remoteConfig: new Map(),
    requests: new Requests(),
    storage: new ObjectStore(),
    store: new FirestoreStore(),
  };
  const { chat, failures, identity, requests, storage, store } = local;

  // Before anybody watches: seeded answers stay tentative.
  plantSeeds(local);
  await plantQuotePdfs(local);
  // Comes after the seeds and before the back end starts, so these changes aren't answered as if a
  // user had made them.
  if (showcaseUrl) switchOnShowcase(local);
  const stopBackEnd = startBackEnd(local);

  // Bound, because the method is handed over without its object and would otherwise lose it.
  const http: HttpOptions = { failures, onRequest: requests.addRequest.bind(requests) };
  const pushes = new Pushes(store, accounts);
  const trades = createHttpServer([createTradesApi(local)], http);
  const services = createHttpServer(
    [
      createControlDesk(local, pushes, ports),
      identity,
      createMembersPrivate(local),
      createNotificationSettings(local),
      createMemberData(local),
      createCommunications(local),
      createPublicApi(local),
      createJobsBoard(local),
      createCampaigns(local),
      createPricing(local),
      website,
      createChatService(chat),
      createRemoteConfig(local),
      createTelemetry(local),
      pushes.service,
      createImages(storage),
      createVideos(local),
      createMembersArea(local),
      vetting,
      webApp,
      ...(showcaseUrl ? [createPhoneFrame(accounts, showcaseUrl)] : []),
    ],
    http,
  );

  // Chat sockets share the port of the HTTP services, and are attached before it opens so that no
  // connection comes too early.
  const endChatSockets = attachChatSocket(services, local);

  // The servers open side by side. If one of them fails, for example because its port is taken,
  // the whole start rejects.
  const servers = await Promise.all([
    startFirestore({ store, port: ports.firestore, host, failures }),
    startAuth({ port: ports.auth, host, failures }),
    startStorage({ objects: storage, port: ports.storage, host, failures }),
    listen(trades, ports.trades, host),
    listen(services, ports.services, host),
  ]);
  return {
    accounts: accounts.seeded(),
    async stop() {
      // The back end stops first, so that it no longer reacts to writes. The chat sockets end
      // before their server is closed, since an open connection can hold up the closing of a Node
      // server.
      stopBackEnd();
      endChatSockets();
      // The first three servers bring their own stop; the entries from listen may have none, and
      // their servers are closed by name.
      await Promise.all([...servers.map(server => server?.stop()), close(trades), close(services)]);
    },
  };
}

async function run() {
  const { accounts } = await startLocalServices();
  // The longest address sets the column width, so that the descriptions line up.
  const width = Math.max(...accounts.map(({ email }) => email.length));
  console.log(`Control desk: http://localhost:${PORTS.services}/local
Sign in with any password as:
${accounts.map(({ email, about }) => `  ${email.padEnd(width)}  ${about}`).join('\n')}`);
}

// True only when this module is the script that was started. Importing it, as the tests do, starts
// nothing by itself.
if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  run().catch(error => {
    console.error(error instanceof Error ? error.message : error);
    // Servers that did open would keep the process alive after a failed start, so it has to be
    // ended explicitly.
    process.exit(1);
  });
}
