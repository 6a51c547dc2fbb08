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
  const [sent, setSent] = useState<PliFormState>();
  const { companyId, state, change } = usePliForm<PliFormState>(record, (stored, old) => {
    const renewed = toPliFormState(stored);
    // A save that seemed to fail can arrive late: it must not undo what was typed since.
    const isOwnSave = stored && sent && !isFormStateDirty(sent, stored);
    if (!old || !isOwnSave) return renewed;
    const { active, insuredBy, policyExpiryDate } = old;
    return { ...renewed, active, insuredBy, policyExpiryDate };
  });
  const isChanged = isFormStateDirty(state, record);

  const [handleSaveInsurance, isSaving] = useSingleAction(async () => {
    setSent(state);
    try {
      await writePli(companyId, prepareSelfCertifyPLIData(state));
      showPliToast({ type: 'success', text1: TOASTER_TEXT.SUCCESS });
      logEvent(`${EVENT_TYPE.PLI_SELF_CERTIFY}_${ANALYTICS_ACTION_TYPE.SAVED}`);
    } catch (error) {
      reportPliError('Update PLI doc', error);
      showPliToast({ type: 'error', text1: TOASTER_TEXT.ERROR });
    }
  });

  const canSave = isChanged && isFormStateValid(state);
  return { state, change, isChanged, canSave, isSaving, handleSaveInsurance };
}
