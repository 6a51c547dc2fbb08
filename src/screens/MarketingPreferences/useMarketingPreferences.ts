import { differenceInSeconds } from 'date-fns/differenceInSeconds';
import { useEffect, useRef, useState } from 'react';
import { isApiError, tradesApi } from '@/api';
import { showToast } from '@/components';
import { HOOK_STATE } from '@/config';
import type { MarketingChannels, User } from '@/schemas';
import { FirestoreCollection, setDoc, useFirestoreDocument } from '@/services/firestore';
import { type HeldWrite, holdWrite } from '@/services/sessionEnd';
import { captureException } from '@/services/telemetry';
import { useUserContext } from '@/session';

const TIME_OUT = 15_000;
const WRITE_DELAY = 1_500;
const FRESH_SECONDS = 30;

export type Group = 'fromBrindlewick' | 'fromThirdParty';
export type Channel = keyof MarketingChannels;
type Preferences = Record<Group, MarketingChannels>;

/** Asks the server to renew its copy of the preferences, and follows that copy once it is fresh. */
function useFreshCopy(uid: string) {
  const [stored, , error] = useFirestoreDocument<User>({
    collection: FirestoreCollection.Users,
    doc: uid,
  });
  const marketing = stored?.contactPreferences?.marketing;
  const [requestedAt] = useState(() => new Date());
  const [copy, setCopy] = useState<Preferences>();
  const [state, setState] = useState<HOOK_STATE | undefined>(HOOK_STATE.LOADING);

  useEffect(() => {
    tradesApi.requestMarketingPreferences().catch(cause => {
      // A fresh copy may be there all the same, and the member may be changing it.
      setState(current => current && HOOK_STATE.DATA_ERROR);
      if (!isApiError(cause)) return;
      captureException(
        new Error(`Error ${cause.code} calling requestMarketingPreferencesData. ${cause.message}`),
      );
    });
  }, []);

  useEffect(() => {
    if (state !== HOOK_STATE.LOADING) return;
    const timer = setTimeout(() => setState(HOOK_STATE.TIMED_OUT), TIME_OUT);
    return () => clearTimeout(timer);
  }, [state]);

  useEffect(() => {
    const { fromBrindlewick, fromThirdParty, lastFetchedAt } = marketing ?? {};
    if (!fromBrindlewick || !fromThirdParty || !lastFetchedAt) return;
    if (differenceInSeconds(requestedAt, lastFetchedAt) > FRESH_SECONDS) return;
    setCopy({ fromBrindlewick, fromThirdParty });
    setState(undefined);
  }, [marketing, requestedAt]);

  return { copy, hookState: error ? HOOK_STATE.DATA_ERROR : state };
}

/** Writes only the last of a burst of changes. */
function useDelayedWrite(write: (preferences: Preferences) => Promise<void>) {
  const held = useRef<HeldWrite>(null);
  // No waiting once the screen has closed: it may be opened again on the old copy.
  useEffect(() => () => void held.current?.send(), []);

  return (preferences: Preferences) => {
    held.current?.drop();
    held.current = holdWrite(() => write(preferences), WRITE_DELAY);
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
  // Hides the stored copy until the server has taken it, so that no snapshot undoes an opt-out.
  const [unsaved, setUnsaved] = useState<Preferences>();
  const data = unsaved ?? copy;

  const writeSoon = useDelayedWrite(marketing =>
    setDoc({
      collection: FirestoreCollection.Users,
      doc: user.uid,
      document: { contactPreferences: { marketing } },
    }).then(
      () => setUnsaved(latest => (latest === marketing ? undefined : latest)),
      () =>
        showToast({
          type: 'error',
          text1: 'Unable to save Marketing Preferences. Please try again.',
        }),
    ),
  );

  function togglePreference(channel: Channel, group: Group) {
    if (!data) return;
    const toggled = { ...data, [group]: { ...data[group], [channel]: !data[group][channel] } };
    setUnsaved(toggled);
    writeSoon(toggled);
  }

  return { data, hookState, togglePreference };
}
