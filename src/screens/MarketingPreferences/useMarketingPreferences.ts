import { useEffect, useRef, useState } from 'react';
import { isApiError, tradesApi } from '@/api';
import { showToast, useHasLasted } from '@/components';
import { HOOK_STATE } from '@/config';
import type { MarketingChannels } from '@/schemas';
import { isFresh, type Refresh } from '@/services/clock';
import { mergeLater, useFirestoreDocument, userDocument } from '@/services/firestore';
import { type HeldWrite, holdWrite } from '@/services/sessionEnd';
import { captureException } from '@/services/telemetry';
import { useUserContext } from '@/session';

const TIME_OUT = 15_000;
const WRITE_DELAY = 1_500;

export type Group = 'fromBrindlewick' | 'fromThirdParty';
export type Channel = keyof MarketingChannels;
type Preferences = Record<Group, MarketingChannels>;
type Changes = Partial<Record<Group, Partial<MarketingChannels>>>;

/** Asks the server to renew its copy of the preferences, and follows that copy once it is fresh. */
function useFreshCopy(uid: string) {
  const [stored, isLoading, error] = useFirestoreDocument(userDocument(uid));
  const marketing = stored?.contactPreferences?.marketing;
  const [refresh, setRefresh] = useState<Refresh>();
  const [copy, setCopy] = useState<Preferences>();
  const [state, setState] = useState<HOOK_STATE | undefined>(HOOK_STATE.LOADING);

  // Waits for the old copy: its date tells a fresh copy apart, even if the device's clock is wrong.
  useEffect(() => {
    if (isLoading || refresh) return;
    setRefresh({ sentAt: new Date(), replaces: marketing?.lastFetchedAt });
    tradesApi.requestMarketingPreferences().catch(cause => {
      // A fresh copy may have come although the request failed, and the member may be changing it.
      setState(current => current && HOOK_STATE.DATA_ERROR);
      if (!isApiError(cause)) return;
      captureException(
        new Error(`Error ${cause.code} calling requestMarketingPreferencesData. ${cause.message}`),
      );
    });
  }, [isLoading, refresh, marketing]);

  useEffect(() => {
    const { fromBrindlewick, fromThirdParty, lastFetchedAt } = marketing ?? {};
    if (!refresh || !fromBrindlewick || !fromThirdParty) return;
    if (!isFresh(lastFetchedAt, refresh.sentAt, refresh)) return;
    setCopy({ fromBrindlewick, fromThirdParty });
    setState(undefined);
  }, [marketing, refresh]);

  const isLate = useHasLasted(state === HOOK_STATE.LOADING, TIME_OUT);
  const hookState = isLate ? HOOK_STATE.TIMED_OUT : state;
  return { copy, hookState: error && !copy ? HOOK_STATE.DATA_ERROR : hookState };
}

/** Writes only the last of a burst of changes. */
function useDelayedWrite(write: (changes: Changes) => Promise<void>) {
  const held = useRef<HeldWrite>(null);
  // A closing screen sends its changes at once: opened again, it would show the old copy.
  useEffect(() => () => void held.current?.send(), []);

  return (changes: Changes) => {
    held.current?.drop();
    held.current = holdWrite(() => write(changes), WRITE_DELAY);
  };
}

/** By which channels the member takes marketing. Changes save themselves. */
export function useMarketingPreferences() {
  const { user } = useUserContext();
  if (!user) {
    throw new Error(
      'Unable to retrieve marketingPreferencesData information, there was a problem retrieving the user details',
    );
  }
  const { copy, hookState } = useFreshCopy(user.uid);
  // These cover the stored copy until the server has taken them, so that no snapshot undoes an opt-out.
  const [unsaved, setUnsaved] = useState<Changes>({});
  const data = copy && {
    fromBrindlewick: { ...copy.fromBrindlewick, ...unsaved.fromBrindlewick },
    fromThirdParty: { ...copy.fromThirdParty, ...unsaved.fromThirdParty },
  };

  const writeSoon = useDelayedWrite(marketing =>
    mergeLater({
      ...userDocument(user.uid),
      document: { contactPreferences: { marketing } },
    }).then(
      () => setUnsaved(latest => (latest === marketing ? {} : latest)),
      () =>
        showToast({
          type: 'error',
          text1: 'Unable to save Marketing Preferences. Please try again.',
        }),
    ),
  );

  function togglePreference(channel: Channel, group: Group) {
    if (!data) return;
    const change = { [channel]: !data[group][channel] };
    const changes = { ...unsaved, [group]: { ...unsaved[group], ...change } };
    setUnsaved(changes);
    writeSoon(changes);
  }

  return { data, hookState, togglePreference };
}
