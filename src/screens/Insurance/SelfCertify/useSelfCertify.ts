/*
 * Drives the form in which the member says yes or no to holding a policy. The record becomes form
 * values, the record form tracks edits, and a save sends the cleaned answers to writePli, after
 * which a toast tells the outcome. The form's own flags for changes and saving are then narrowed
 * with the insurance rules.
 */
import { useRecordForm } from '@/components';
import type { PLI } from '@/schemas';
import { useToday } from '@/services/clock';
import { ANALYTICS_ACTION_TYPE, EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useCompanyId } from '@/session';
import {
  isFormStateDirty,
  isFormStateValid,
  prepareSelfCertifyPLIData,
  toPliFormState,
} from '../formRules';
import { COMPANY_ID_ERROR, TOASTER_TEXT } from '../texts';
import { reportPliError, showPliToast, writePli } from '../usePliForm';

export function useSelfCertify(record: PLI) {
  const companyId = useCompanyId(COMPANY_ID_ERROR);
  const now = useToday();
  const stored = toPliFormState(record, now);
  const form = useRecordForm({
    record: stored,
    onSave: answers => writePli(companyId, prepareSelfCertifyPLIData(answers)),
    onSaved() {
      showPliToast({ type: 'success', text1: TOASTER_TEXT.SUCCESS });
      logEvent(`${EVENT_TYPE.PLI_SELF_CERTIFY}_${ANALYTICS_ACTION_TYPE.SAVED}`);
    },
    onFailed(error) {
      reportPliError('Update PLI doc', error);
      showPliToast({ type: 'error', text1: TOASTER_TEXT.ERROR });
    },
  });
  // Stray spaces or another time on the same day differ by value, but isFormStateDirty does not
  // count them as edits.
  const hasUnsavedChanges = form.hasUnsavedChanges && isFormStateDirty(form.values, stored);
  return {
    ...form,
    hasUnsavedChanges,
    canSave: form.canSave && hasUnsavedChanges && isFormStateValid(form.values, now),
    // A policy that runs out while the member writes takes back the answer, but not the fields.
    showsPolicy: form.values.active ?? hasUnsavedChanges,
  };
}
