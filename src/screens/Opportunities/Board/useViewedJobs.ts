import { atom, useAtomValue, useSetAtom } from 'jotai';
import { unwrap } from 'jotai/utils';
import { useEffect, useEffectEvent } from 'react';
import type { JBJobSummary } from '@/api';
import { STORAGE_KEY_JOBS_BOARD_VIEWED_JOBS } from '@/config';
import { atomWithAsyncStorage } from '@/state';

// The ids belong to the device: a log-out leaves them.
const storedIdsAtom = atomWithAsyncStorage<string[]>(STORAGE_KEY_JOBS_BOARD_VIEWED_JOBS, []);
const knownIdsAtom = unwrap(storedIdsAtom);
const viewedJobsAtom = atom(get => new Set(get(knownIdsAtom)));

/** The jobs that the member has opened. Those that leave the list of new jobs are forgotten. */
export function useViewedJobs(jobs: JBJobSummary[] | undefined) {
  const viewedJobs = useAtomValue(viewedJobsAtom);
  const changeIds = useSetAtom(storedIdsAtom);

  const prune = useEffectEvent((listed: JBJobSummary[]) => {
    const kept = listed.map(({ id }) => id).filter(id => viewedJobs.has(id));
    if (kept.length < viewedJobs.size) changeIds(kept);
  });
  useEffect(() => {
    if (jobs) prune(jobs);
  }, [jobs]);

  function markJobAsViewed(id: string) {
    if (!viewedJobs.has(id)) changeIds(ids => [...new Set([...ids, id])]);
  }

  return { viewedJobs, markJobAsViewed };
}
