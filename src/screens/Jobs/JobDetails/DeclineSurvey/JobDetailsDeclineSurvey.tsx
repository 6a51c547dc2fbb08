/*
 * Mounts the decline survey for a job that is declined but has no reason recorded yet, and renders
 * nothing in other cases.
 */
import { createTestIds } from '@bwk/style';
import type { Lead } from '@/schemas';
import { isJobDeclined } from '../../rules/leadStatus';
import { DeclineSurvey } from './DeclineSurvey';

export const JobDetailsDeclineSurvey = ({ job }: { job: Lead }) =>
  isJobDeclined(job.status) && !job.declineReason ? (
    <DeclineSurvey job={job} testID={JobDetailsDeclineSurvey.testIds.ROOT} />
  ) : null;

JobDetailsDeclineSurvey.testIds = createTestIds('job-details-decline-survey', {});
