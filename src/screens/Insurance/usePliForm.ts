import { useState } from 'react';
import { Dimensions } from 'react-native';
import { showToast, type ToastOptions } from '@/components';
import { IS_WEB } from '@/config';
import { changeReadable, type PLI, PliDocumentSchema } from '@/schemas';
import { companyDocument, type StoredFields, setConfirmed } from '@/services/firestore';
import { withStoredFields } from '@/services/storage';
import { captureException } from '@/services/telemetry';
import { reapplyInput, toAddDocumentFormState } from './formRules';

/** The document form's state. Fields that the member has changed stay, others follow the record. */
export function usePliForm(record?: PLI) {
  const [state, setState] = useState(() => toAddDocumentFormState(record));
  const [origin, setOrigin] = useState({ record, built: state });
  if (record !== origin.record) {
    const built = toAddDocumentFormState(record);
    setOrigin({ record, built });
    setState(reapplyInput(built, origin.built, state));
  }
  return [state, setState] as const;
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
            documents: changeReadable(
              PliDocumentSchema,
              'reference',
              stored?.details?.pli?.documents,
              readable => withStoredFields(documents, readable),
            ),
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
