import { compareDesc } from 'date-fns/compareDesc';
import { isWithinInterval } from 'date-fns/isWithinInterval';
import { subDays } from 'date-fns/subDays';
import { subMinutes } from 'date-fns/subMinutes';
import { AcceptedStatus, type Lead, LeadStatus } from '@/schemas';

const REST_MINUTES = 10;
const OLDEST_DAYS = 7;

/** The job accepted last whose progress the member never recorded; none soon after another prompt. */
export function findJobToPrompt(jobs: Lead[], now = new Date()): Lead | undefined {
  const restStart = subMinutes(now, REST_MINUTES);
  const wasPromptedLately = jobs.some(
    ({ progressModalViewedDate }) => progressModalViewedDate && progressModalViewedDate > restStart,
  );
  if (wasPromptedLately) return undefined;

  const recently = { start: subDays(now, OLDEST_DAYS), end: restStart };
  return jobs
    .filter(
      ({ status, acceptedStatus, dateResponded, progressModalViewedDate }) =>
        status === LeadStatus.Accepted &&
        (!acceptedStatus || acceptedStatus === AcceptedStatus.Interested) &&
        !progressModalViewedDate &&
        dateResponded &&
        isWithinInterval(dateResponded, recently),
    )
    .sort((one, other) => compareDesc(one.dateResponded!, other.dateResponded!))[0];
}
