/*
 * Follows the company's profile document and, as long as none is held, asks the back end for it.
 * The answer to that request is not read: the text comes only through the live document, and
 * saving writes to that same document.
 */
import { useEffect, useState } from 'react';
import { tradesApi } from '@/api';
import { getHookState, HOOK_STATE } from '@/config';
import {
  profileDocument,
  serverTimestamp,
  updateConfirmed,
  useFirestoreDocument,
} from '@/services/firestore';
import { captureException } from '@/services/telemetry';
import { useCompanyContext, useCompanyId } from '@/session';

/** The company's public description, live. Opening it also asks the back end to renew the record. */
export function useProfileDescription() {
  const companyId = useCompanyId(
    'Unable to retrieve profile information, there was a problem retrieving the companyId',
  );
  const tradeId = useCompanyContext().company?.tradeId;
  const path = profileDocument(companyId);
  const [profileData, loading, error] = useFirestoreDocument(path);
  // Tells of the request alone. In hookState the document's own state goes first, if it has one.
  const [requestState, setRequestState] = useState<HOOK_STATE | null>(null);

  // A boolean, so that a new object from a live update doesn't send the request again.
  const isHeld = Boolean(profileData);
  useEffect(() => {
    // Before the document's first answer nothing is held either, so opening sends a request once
    // the trade is known.
    if (!tradeId || isHeld) return;
    setRequestState(HOOK_STATE.LOADING);
    tradesApi.requestProfileDescription(companyId, tradeId).then(
      () => setRequestState(null),
      cause => {
        setRequestState(HOOK_STATE.DATA_ERROR);
        captureException(cause, {
          tags: { module: 'useProfileDescription', method: 'requestProfileData' },
        });
      },
    );
  }, [companyId, tradeId, isHeld]);

  return {
    profileData,
    hookState: getHookState(loading, error) ?? requestState,
    handleSaveProfileDescription: (profileDescription: string) =>
      updateConfirmed({
        ...path,
        document: { profileDescription, profileDescriptionLastSaved: serverTimestamp() },
      }),
  };
}
