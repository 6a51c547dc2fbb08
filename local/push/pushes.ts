/*
 * Keeps the open event streams of running apps by push token, and what is undelivered by company.
 * `push` and `link` both go through `deliver`, which finds the company's tokens in the users'
 * documents and writes to each stream open under them. If there is none, the item waits in memory
 * until an app with one of those tokens asks for `/initial`. An app gets live events only after it
 * has opened `/events`.
 */
import type { ServerResponse } from 'node:http';
import type { Accounts } from '../accounts';
import { PROJECTS } from '../addresses';
import type { FirestoreStore } from '../firestore/store';
import { ANSWERED, type LocalRequest, type Service } from '../http';

export interface Push {
  messageId: string;
  data: object;
}

/** What waits for a company's next start of the app. */
interface Waiting {
  notification?: Push;
  link?: string;
}

const PING_MS = 20_000;

/** Hands tapped pushes and links to the app in a browser: to the running one or to its next start. */
export class Pushes {
  /**
   * One token can have several streams, such as two tabs; the entry goes when the last one closes.
   */
  private readonly open = new Map<string, Set<ServerResponse>>();
  private readonly waiting = new Map<number, Waiting>();

  constructor(
    private readonly store: FirestoreStore,
    private readonly accounts: Accounts,
  ) {}

  /** Whether a running app received it; otherwise it waits. */
  push(companyId: number, notification: Push) {
    return this.deliver(companyId, 'push', notification, { notification });
  }

  link(companyId: number, url: string) {
    return this.deliver(companyId, 'link', { url }, { link: url });
  }

  /**
   * `data` is what a running app receives, `waiting` the same item in the shape that `/initial`
   * returns.
   */
  private deliver(companyId: number, event: string, data: unknown, waiting: Waiting) {
    const apps = this.tokensOf(companyId).flatMap(token => [...(this.open.get(token) ?? [])]);
    for (const app of apps) app.write(`event: ${event}\ndata: ${JSON.stringify(data)}\n\n`);
    if (apps.length === 0) {
      // Merging keeps a waiting push when a link arrives, and the reverse, but a second push
      // replaces the first.
      this.waiting.set(companyId, { ...this.waiting.get(companyId), ...waiting });
    }
    return apps.length > 0;
  }

  /**
   * Read afresh on each call, so a token that was just registered or removed counts at once.
   */
  private tokensOf(companyId: number): string[] {
    return this.accounts
      .list()
      .filter(account => account.companyId === companyId)
      .flatMap(({ uid }) => {
        const user = this.store.read(PROJECTS.main, `users/${uid}`);
        const { pushTokens } = (user?.pushNotifications ?? {}) as { pushTokens?: string[] };
        return Array.isArray(pushTokens) ? pushTokens : [];
      });
  }

  /** What waited for this app's start, handed out once. */
  private takeInitial({ params }: LocalRequest): Waiting {
    for (const [companyId, waiting] of this.waiting) {
      if (!this.tokensOf(companyId).includes(params.token ?? '')) continue;
      // Deleting during the loop does no harm, as the method returns right after.
      this.waiting.delete(companyId);
      return waiting;
    }
    return {};
  }

  private stream({ params, response }: LocalRequest) {
    const { token = '' } = params;
    const streams = this.open.get(token) ?? new Set();
    this.open.set(token, streams.add(response));
    response.writeHead(200, { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-store' });
    // Lines that start with a colon are comments in an event stream: they keep the connection busy
    // without raising an event in the app.
    response.write(': connected\n\n');
    const ping = setInterval(() => response.write(': still here\n\n'), PING_MS);
    // Without this the timer would go on for a closed connection, and `deliver` would count the
    // app as running and never let the item wait.
    response.on('close', () => {
      clearInterval(ping);
      streams.delete(response);
      if (streams.size === 0) this.open.delete(token);
    });
    return ANSWERED;
  }

  readonly service: Service = {
    name: 'push',
    path: '/push',
    isUnrecorded: true,
    routes: [
      ['GET', '/:token/initial', request => this.takeInitial(request)],
      ['GET', '/:token/events', request => this.stream(request)],
    ],
  };
}
