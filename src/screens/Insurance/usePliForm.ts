import { useState } from 'react';
import { Dimensions } from 'react-native';
import { showToast, type ToastOptions } from '@/components';
import { IS_WEB } from '@/config';
import type { PLI } from '@/schemas';
import { FirestoreCollection, runTransaction, type StoredFields } from '@/services/firestore';
import { captureException } from '@/services/telemetry';
import { useCompanyId } from '@/session';
import { type FormOrigin, hasPliDataChanged } from './formRules';
import { getPliStatus } from './pliStatus';
import { COMPANY_ID_ERROR } from './texts';

/** The state of a form over the record. The member's input stays until the record itself moves on. */
export function usePliForm<State extends FormOrigin>(
  record: PLI | undefined,
  build: (record?: PLI) => State,
) {
  const companyId = useCompanyId(COMPANY_ID_ERROR);
  const [state, setState] = useState(() => build(record));
  if (state.pliStatus !== getPliStatus(record) || hasPliDataChanged(record, state)) {
    setState(build(record));
  }

  return {
    companyId,
    state,
    setState,
    change: (fields: Partial<State>) => setState(old => ({ ...old, ...fields })),
  };
}

/**
 * Merges the fields into the record. A plain write would show in the record at once, and rebuild the
 * form before the server has had its say; a transaction shows only when it is stored.
 */
export const writePli = (companyId: number, pli: StoredFields) =>
  runTransaction({
    collection: FirestoreCollection.Companies,
    doc: `${companyId}`,
    async transaction({ get, set }) {
      // Ties the write to the record as it is now. An attempt that timed out then can't land on top
      // of a later one, and name files that were deleted since.
      await get();
      set({ details: { pli } }, { merge: true });
    },
  });

export const showPliToast = (options: ToastOptions) =>
  showToast({
    ...options,
    bottomOffset: IS_WEB ? Dimensions.get('window').height / 10 : undefined,
  });

export const reportPliError = (action: string, cause: unknown) =>
  captureException(
    new Error(`${action} error: ${cause instanceof Error ? cause.message : cause}`, { cause }),
  );
