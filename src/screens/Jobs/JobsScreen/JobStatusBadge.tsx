import { StatusPillV2 } from '@bwk/kit';
import { getJobStatusPill, type JobStatus } from '../rules/jobStatusPill';

export function JobStatusBadge(job: JobStatus) {
  const pill = getJobStatusPill(job);
  return pill && <StatusPillV2 {...pill} testId="job-status-badge" />;
}
