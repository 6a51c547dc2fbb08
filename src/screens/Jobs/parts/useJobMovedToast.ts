import { useNavigation } from '@react-navigation/native';
import { hideToast, showToast } from '@/components';
import { JOB_DETAILS_SCREEN } from '@/config';
import type { AcceptedStatus } from '@/schemas';
import { CONFIRM_STATUS_TOAST_TEXT, JOBS_STATUS_PROGRESS } from '../texts';

/** Says which list a job has moved to, and leads back to the job. */
export function useJobMovedToast(jobId: string) {
  const navigation = useNavigation();

  return (acceptedStatus: AcceptedStatus) =>
    showToast({
      text1: CONFIRM_STATUS_TOAST_TEXT[acceptedStatus],
      text2: JOBS_STATUS_PROGRESS.VIEW_JOB_TEXT,
      onPress: () => {
        hideToast();
        navigation.navigate(JOB_DETAILS_SCREEN, { id: jobId });
      },
    });
}
