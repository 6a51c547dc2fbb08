import { useState } from 'react';
import { showToast, useRecordForm } from '@/components';
import type { NotificationPreference } from '@/schemas';
import {
  FirestoreCollection,
  type StoredFields,
  serverTimestamp,
  updateListEntry,
} from '@/services/firestore';
import { captureException, EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useCompanyContext, useUserContext } from '@/session';
import { type Choice, changeNames, identify, isSameRecipient, storedChoice } from './recipients';
import { UPDATE_NOTIFICATION_PREFERENCES_TOAST as TOAST } from './texts';

/** Leaves only the recipient active. Fails if the back office has removed them meanwhile. */
function activateOnly(list: 'emails' | 'sms', recipient?: NotificationPreference) {
  const setActive = (active: boolean) => ({
    field: `notificationPreferences.${list}`,
    change: (entry: StoredFields) => ({ ...entry, active }),
  });
  if (!recipient) return [setActive(false)];
  const isEntry = (entry: StoredFields) => isSameRecipient(entry, recipient);
  return [setActive(false), { ...setActive(true), isEntry }];
}

/** Who is told of new jobs: the company's recipients, and the member's choice among them. */
export function useJobNotifications() {
  const { companyId } = useUserContext();
  const stored = useCompanyContext().companyV2?.notificationPreferences;
  const { emails = [], sms = [] } = stored ?? {};
  const saved = storedChoice(emails, sms);

  async function updateNotifications(chosen: Choice) {
    await updateListEntry({
      collection: FirestoreCollection.Companies,
      doc: companyId?.toString(),
      lists: [
        ...activateOnly('emails', emails[chosen.email]),
        ...activateOnly('sms', chosen.isSmsEnabled ? sms[chosen.sms] : undefined),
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
    // Without a stored record there is nobody to pick, so this keeps that from being saved too.
    validate: chosen => (chosen.isSmsEnabled && !sms[chosen.sms] ? { sms: 'No recipient' } : {}),
    onSave: updateNotifications,
    onSaved: () => showToast({ type: 'success', text1: TOAST.SUCCESS_TEXT }),
    onFailed(error) {
      captureException(new Error(`JobNotification error: ${(error as Error).message}`));
      showToast({ type: 'error', text1: TOAST.ERROR_TEXT });
    },
  });

  // A choice names places in the lists that it was made from, and ends with them. It outlasts a save,
  // which only moves the marks.
  const version = JSON.stringify([emails, sms].map(list => list.map(identify)));
  const [shownVersion, setShownVersion] = useState(version);
  if (version !== shownVersion) {
    setShownVersion(version);
    form.reset();
  }

  return { emailPreferences: emails, smsPreferences: sms, form };
}
