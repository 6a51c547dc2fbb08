import { useSingleAction } from '@/components';
import type { PLI } from '@/schemas';
import { ANALYTICS_ACTION_TYPE, EVENT_TYPE, logEvent } from '@/services/telemetry';
import {
  isFormStateDirty,
  isFormStateValid,
  prepareSelfCertifyPLIData,
  toPliFormState,
} from '../formRules';
import { TOASTER_TEXT } from '../texts';
import { reportPliError, showPliToast, usePliForm, writePli } from '../usePliForm';

export function useSelfCertify(record: PLI) {
  const { companyId, state, change } = usePliForm(record, toPliFormState);
  const isChanged = isFormStateDirty(state, record);

  const [handleSaveInsurance, isSaving] = useSingleAction(async () => {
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
