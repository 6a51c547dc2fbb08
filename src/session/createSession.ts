import { createQueue } from '@/services/queue';
import type { AppUser } from './appUser';

export interface SessionState {
  user?: AppUser;
  /** The first refresh has ended: it is known whether somebody is signed in. */
  isLoaded: boolean;
  /** The log-in screen is signing a member in. */
  isAuthenticating: boolean;
  isSigningOut: boolean;
  /** The member has to log in again. Their screens wait beneath the log-in, as they were. */
  isExpired: boolean;
}

export type RefreshOutcome =
  | { type: 'member'; user: AppUser }
  | { type: 'nobody' }
  /** The stored tokens have run out. They stay: to other tabs their removal would be a log-out. */
  | { type: 'expired'; event: string; report?: () => void }
  /** The session cannot go on: `report` tells why, once the sign-out has started. */
  | { type: 'signOut'; event?: string; skipFcm: boolean; report?: () => void }
  /** The servers gave no answer: everything stays as it is. */
  | { type: 'offline'; report?: () => void };

export interface SessionSteps {
  /** `show` is called if the member is confirmed before the refresh has ended. */
  refresh(signal: AbortSignal, show?: (user: AppUser) => void): Promise<RefreshOutcome>;
  signIn(identityAccessToken: string): Promise<AppUser>;
  /** Whether the member has logged out in another tab, or another one has logged in since. */
  isReplaced(user: AppUser): Promise<boolean>;
  /** Forgets the member. What the device stores is the next one's if they have taken it over. */
  forget(isTakenOver: boolean): Promise<void>;
  /** Notes the sign-out on the device: if the app ends in the middle, its next start finishes it. */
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
  let state: SessionState = {
    isLoaded: false,
    isAuthenticating: false,
    isSigningOut: false,
    isExpired: false,
  };
  const listeners = new Set<() => void>();
  const enqueue = createQueue();
  let refreshing: { run: Promise<void>; controller: AbortController } | undefined;

  function update(change: Partial<SessionState>) {
    state = { ...state, ...change };
    for (const listener of listeners) listener();
  }

  const nextChange = () =>
    new Promise<void>(resolve => {
      const listener = () => {
        listeners.delete(listener);
        resolve();
      };
      listeners.add(listener);
    });

  function endRefresh() {
    refreshing?.controller.abort();
    refreshing = undefined;
  }

  function signOut(skipFcm = false): Promise<void> {
    endRefresh();
    // An automatic sign-out needs no note: the next start would find the same refusal.
    const noted = skipFcm ? undefined : steps.noteSignOut();
    update({ isSigningOut: true });
    return enqueue(async () => {
      await noted;
      await steps.signOut(skipFcm);
      update({ user: undefined, isLoaded: true, isSigningOut: false, isExpired: false });
      await steps.afterSignOut();
    });
  }

  const isReplaced = async () => !!state.user && steps.isReplaced(state.user);

  /** Closes the member's screens. The splash shows until it is known who is signed in now. */
  function forget(isTakenOver = true) {
    update({ user: undefined, isLoaded: false });
    return steps.forget(isTakenOver);
  }

  function setMember(user: AppUser) {
    update({ user, isLoaded: true, isExpired: false });
    steps.onMember(user);
  }

  async function runRefresh(signal: AbortSignal) {
    if (signal.aborted || state.isAuthenticating) return;
    if (await isReplaced()) await forget();
    const show = (user: AppUser) => {
      if (!signal.aborted) setMember(user);
    };
    // Only a start shows the member early. Beside open screens their company is compared first.
    const outcome = await steps.refresh(signal, state.user ? undefined : show);
    if (signal.aborted) return;
    switch (outcome.type) {
      case 'member': {
        // The same person, but at another company: nothing of the former one may stay.
        const { companies } = state.user ?? outcome.user;
        if (!Object.is(companies[0], outcome.user.companies[0])) await forget(false);
        show(outcome.user);
        break;
      }
      case 'nobody':
        update({ isLoaded: true });
        await steps.onNobody();
        break;
      case 'expired':
        if (!state.isExpired) {
          steps.logEvent(outcome.event);
          outcome.report?.();
        }
        update({ isLoaded: true, isExpired: true });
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

  /** A call during a refresh joins it. */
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

    setIsAuthenticating(isAuthenticating: boolean) {
      if (isAuthenticating) endRefresh();
      update({ isAuthenticating });
      // A log-in that failed may have stored new tokens all the same.
      if (!isAuthenticating && state.isExpired) void refresh();
    },

    refresh,

    /** For a request whose token has run out: resolves after the next log-in or log-out. */
    async waitForRenewal(): Promise<void> {
      if (!state.user || state.isSigningOut) return;
      await refresh();
      while (state.user && state.isExpired) await nextChange();
    },

    /** Another tab has changed the tokens: the same member's session goes on, any other's is over. */
    async followOtherTab(): Promise<void> {
      const isOver = await isReplaced();
      if (!isOver && !state.isExpired) return;
      endRefresh();
      if (isOver) await forget();
      await refresh();
    },

    /** Asks the servers at once: the refresh under way may be waiting for its next attempt. */
    refreshAfresh(): Promise<void> {
      endRefresh();
      return refresh();
    },

    signIn(identityAccessToken: string): Promise<void> {
      endRefresh();
      return enqueue(async () => {
        if (await isReplaced()) await forget();
        setMember(await steps.signIn(identityAccessToken));
        await steps.afterSignIn();
      });
    },

    signOut,

    /** Runs work on the stored tokens when no refresh, log-in or log-out is under way. */
    whenSettled: enqueue,
  };
}
