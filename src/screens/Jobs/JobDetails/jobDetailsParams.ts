import type { JOB_DETAILS_SCREEN } from '@/config';

export type JobDetailsParams = {
  [JOB_DETAILS_SCREEN]: {
    id: string;
    /** Links may answer the job: "accept" or "decline". */
    action?: string;
  };
};
