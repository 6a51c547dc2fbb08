import { useState } from 'react';
import { useSingleAction } from '@/components';
import type { PLI } from '@/schemas';
import { ANALYTICS_ACTION_TYPE, EVENT_TYPE, logEvent } from '@/services/telemetry';
import {
  isFormStateDirty,
  isFormStateValid,
  type PliFormState,
  prepareSelfCertifyPLIData,
  toPliFormState,
} from '../formRules';
import { TOASTER_TEXT } from '../texts';
import { reportPliError, showPliToast, usePliForm, writePli } from '../usePliForm';

export function useSelfCertify(record: PLI) {
  // A save can show in the record after the next one was begun, or long after it seemed to fail.
  const [sent, setSent] = useState<PliFormState[]>([]);
  const { companyId, today, state, change } = usePliForm(
    record,
    toPliFormState,
    (typed, stored, now) => {
      const isStored = (form: PliFormState) => !isFormStateDirty(form, stored, now);
      return !isStored(typed) && sent.some(isStored);
    },
  );
  const isChanged = isFormStateDirty(state, record, today);

  const [handleSaveInsurance, isSaving] = useSingleAction(async () => {
    setSent(earlier => [...earlier, state]);
    try {
      await writePli(companyId, prepareSelfCertifyPLIData(state));
      showPliToast({ type: 'success', text1: TOASTER_TEXT.SUCCESS });
      logEvent(`${EVENT_TYPE.PLI_SELF_CERTIFY}_${ANALYTICS_ACTION_TYPE.SAVED}`);
    } catch (error) {
      reportPliError('Update PLI doc', error);
      showPliToast({ type: 'error', text1: TOASTER_TEXT.ERROR });
    }
  });

  const canSave = isChanged && isFormStateValid(state, today);
  return { state, change, isChanged, canSave, isSaving, handleSaveInsurance };
}
