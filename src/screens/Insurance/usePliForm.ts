import { useState } from 'react';
import { Dimensions } from 'react-native';
import { showToast, type ToastOptions } from '@/components';
import { IS_WEB } from '@/config';
import type { PLI } from '@/schemas';
import { useToday } from '@/services/clock';
import { companyDocument, type StoredFields, setConfirmed } from '@/services/firestore';
import { withStoredFields } from '@/services/storage';
import { captureException } from '@/services/telemetry';
import { useCompanyId } from '@/session';
import { type FormOrigin, hasPliDataChanged } from './formRules';
import { getPliStatus } from './pliStatus';
import { COMPANY_ID_ERROR } from './texts';

/** The state of a form over the record. The member's input stays until the record itself moves on. */
export function usePliForm<State extends FormOrigin>(
  record: PLI | undefined,
  build: (record: PLI | undefined, now: Date) => State,
) {
  const companyId = useCompanyId(COMPANY_ID_ERROR);
  const today = useToday();
  const [state, setState] = useState(() => build(record, today));
  const [origin, setOrigin] = useState({ record, state });

  // A policy also runs out by the calendar alone. That renews the form only if nothing was typed.
  const isTouched = state !== origin.state;
  const formStatus = isTouched ? getPliStatus(origin.record, today) : state.pliStatus;
  if (formStatus !== getPliStatus(record, today) || hasPliDataChanged(record, state)) {
    const renewed = build(record, today);
    setState(renewed);
    setOrigin({ record, state: renewed });
  }

  return {
    companyId,
    today,
    state,
    setState,
    change: (fields: Partial<State>) => setState(old => ({ ...old, ...fields })),
  };
}

/**
 * Merges the fields into the record. A plain write would show in the record at once, and rebuild the
 * form before the server has had its say; one that lands late could name files deleted since.
 */
export const writePli = (companyId: number, { documents, ...pli }: StoredFields) =>
  setConfirmed({
    ...companyDocument(companyId),
    document: stored => ({
      details: {
        pli: {
          ...pli,
          ...(documents && {
            documents: withStoredFields(documents, stored?.details?.pli?.documents),
          }),
        },
      },
    }),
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
