import { createQueue } from '@/services/queue';
import type { AppUser } from './appUser';

export interface SessionState {
  user?: AppUser;
  /** The first refresh has ended: it is known whether somebody is signed in. */
  isLoaded: boolean;
  /** The log-in screen is signing a member in. */
  isAuthenticating: boolean;
  isSigningOut: boolean;
}

export type RefreshOutcome =
  | { type: 'member'; user: AppUser }
  | { type: 'nobody' }
  /** The session cannot go on: `report` tells why, once the sign-out has started. */
  | { type: 'signOut'; event?: string; skipFcm: boolean; report?: () => void }
  /** The servers did not say: everything stays as it is. */
  | { type: 'offline'; report?: () => void };

export interface SessionSteps {
  refresh(signal: AbortSignal): Promise<RefreshOutcome>;
  signIn(identityAccessToken: string): Promise<AppUser>;
  /** Notes the sign-out on the device, so that it holds even if the app ends before it is through. */
  noteSignOut(): Promise<void>;
  signOut(skipFcm: boolean): Promise<void>;
  logEvent(name: string): void;
  /** Runs right after a refresh or a log-in has set the member. */
  onMember(user: AppUser): void;
  afterSignIn(): Promise<void>;
  afterSignOut(): Promise<void>;
  /** Runs when a refresh finds nobody signed in. */
  onNobody(): Promise<void>;
}

/**
 * The one place that decides who is signed in. Refreshes, log-ins and log-outs run one after
 * another. A log-in or log-out ends the refresh under way, whose result is then dropped.
 */
export function createSession(steps: SessionSteps) {
  let state: SessionState = { isLoaded: false, isAuthenticating: false, isSigningOut: false };
  const listeners = new Set<() => void>();
  const enqueue = createQueue();
  let refreshing: { run: Promise<void>; controller: AbortController } | undefined;

  function update(change: Partial<SessionState>) {
    state = { ...state, ...change };
    for (const listener of listeners) listener();
  }

  function endRefresh() {
    refreshing?.controller.abort();
    refreshing = undefined;
  }

  function signOut(skipFcm = false): Promise<void> {
    endRefresh();
    // An automatic one needs no note: the next start would come to the same end.
    const noted = skipFcm ? undefined : steps.noteSignOut();
    update({ isSigningOut: true });
    return enqueue(async () => {
      await noted;
      await steps.signOut(skipFcm);
      update({ user: undefined, isLoaded: true, isSigningOut: false });
      await steps.afterSignOut();
    });
  }

  async function runRefresh(signal: AbortSignal) {
    if (signal.aborted || state.isAuthenticating) return;
    const outcome = await steps.refresh(signal);
    if (signal.aborted) return;
    switch (outcome.type) {
      case 'member':
        update({ user: outcome.user, isLoaded: true });
        steps.onMember(outcome.user);
        break;
      case 'nobody':
        update({ isLoaded: true });
        await steps.onNobody();
        break;
      case 'signOut':
        if (outcome.event) steps.logEvent(outcome.event);
        void signOut(outcome.skipFcm);
        update({ isLoaded: true });
        outcome.report?.();
        break;
      case 'offline':
        outcome.report?.();
        break;
    }
  }

  /** Callers that meet share one refresh. */
  function refresh(): Promise<void> {
    if (refreshing) return refreshing.run;
    const controller = new AbortController();
    const run = enqueue(() => runRefresh(controller.signal)).finally(() => {
      if (refreshing?.controller === controller) refreshing = undefined;
    });
    refreshing = { run, controller };
    return run;
  }

  return {
    getState: () => state,

    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },

    setUser: (user?: AppUser) => update({ user }),

    setIsAuthenticating(isAuthenticating: boolean) {
      if (isAuthenticating) endRefresh();
      update({ isAuthenticating });
    },

    refresh,

    /** Asks the servers at once: the refresh under way may be waiting for its next attempt. */
    refreshAfresh(): Promise<void> {
      endRefresh();
      return refresh();
    },

    signIn(identityAccessToken: string): Promise<void> {
      endRefresh();
      return enqueue(async () => {
        const user = await steps.signIn(identityAccessToken);
        update({ user, isLoaded: true });
        steps.onMember(user);
        await steps.afterSignIn();
      });
    },

    signOut,

    /** Runs work on the stored tokens when no refresh, log-in or log-out is under way. */
    whenSettled: enqueue,
  };
}
