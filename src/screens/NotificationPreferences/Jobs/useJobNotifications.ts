import { showToast, useRecordForm } from '@/components';
import { MEMBERSHIP_ADVICE_EMAIL } from '@/config';
import {
  companyDocument,
  type StoredFields,
  serverTimestamp,
  updateListEntry,
} from '@/services/firestore';
import { captureException, EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useCompanyContext, useUserContext } from '@/session';
import { type Choice, changeNames, idOf, storedChoice } from './recipients';
import {
  JOB_NOTIFICATIONS_COPY as COPY,
  UPDATE_NOTIFICATION_PREFERENCES_TOAST as TOAST,
} from './texts';

/** Leaves only the recipient active. Fails if the back office has removed them meanwhile. */
function activateOnly(list: 'emails' | 'sms', recipient?: string) {
  const setActive = (active: boolean) => ({
    field: `notificationPreferences.${list}`,
    change: (entry: StoredFields) => ({ ...entry, active }),
  });
  if (!recipient) return [setActive(false)];
  const isEntry = (entry: StoredFields) => idOf(entry) === recipient;
  return [setActive(false), { ...setActive(true), isEntry }];
}

/** Who is told of new jobs: the company's recipients, and the member's choice among them. */
export function useJobNotifications() {
  const { companyId } = useUserContext();
  const stored = useCompanyContext().companyV2?.notificationPreferences;
  const { emails = [], sms = [] } = stored ?? {};
  const saved = storedChoice(emails, sms);
  const noRecipient =
    sms.length > 0 ? COPY.SUBTEXT_LINE_1 : COPY.SUBTEXT_LINE_2 + MEMBERSHIP_ADVICE_EMAIL;

  async function updateNotifications(chosen: Choice, touched: Partial<Choice>) {
    const isSmsTouched = 'sms' in touched || 'isSmsEnabled' in touched;
    await updateListEntry({
      ...companyDocument(companyId),
      // The back office may have several recipients active: a list that the member left alone stays.
      lists: [
        ...('email' in touched ? activateOnly('emails', chosen.email) : []),
        ...(isSmsTouched ? activateOnly('sms', chosen.isSmsEnabled ? chosen.sms : undefined) : []),
      ],
      document: {
        'notificationPreferences.dateModified': serverTimestamp(),
        'notificationPreferences.lastUpdateSource': 'TRADE_APP',
      },
    });
    logEvent(EVENT_TYPE.JOBS_NOTIFICATIONS_CHANGE_SAVED, { changes: changeNames(saved, chosen) });
  }

  const form = useRecordForm({
    record: saved,
    // Also fails while the company has no recipients at all, so that nothing is written then.
    validate: chosen =>
      chosen.isSmsEnabled && !sms.some(recipient => idOf(recipient) === chosen.sms)
        ? { sms: noRecipient }
        : {},
    onSave: updateNotifications,
    onSaved: () => showToast({ type: 'success', text1: TOAST.SUCCESS_TEXT }),
    onFailed(error) {
      captureException(new Error(`JobNotification error: ${(error as Error).message}`));
      showToast({ type: 'error', text1: TOAST.ERROR_TEXT });
    },
  });

  return { emailPreferences: emails, smsPreferences: sms, form };
}
