import { STORAGE_KEY_JOB_SURVEY_DATA, STORAGE_KEY_JOB_SURVEY_OTHER_REASON_TEXT } from '@/config';
import type { Lead } from '@/schemas';
import { deviceStore } from '@/services/deviceStore';

/** Where the device keeps a job's answers to the decline survey until they are sent. */
export const declineAnswerKeys = (jobId: string) => ({
  reason: `${STORAGE_KEY_JOB_SURVEY_DATA}:${jobId}`,
  otherReason: `${STORAGE_KEY_JOB_SURVEY_OTHER_REASON_TEXT}:${jobId}`,
});

/** The reason that the member last chose for declining the job, and their own words for it. */
export function fetchCachedJobData({ jobId }: Pick<Lead, 'jobId'>) {
  const { reason, otherReason } = declineAnswerKeys(jobId);
  return Promise.all([deviceStore.read(reason), deviceStore.read(otherReason)]);
}
