/*
 * Reads the jobs and the company's leads and splits them into the lists of the board. A load runs
 * on focus, when the company or the connection changes, and through refresh. A ref holds the
 * controller of the newest load, and starting another aborts the one before, so an overtaken
 * answer is dropped. A failed load changes only the status and leaves the earlier lists in place.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { getAllJobs, getAllTradeLeads } from '@/api';
import { useNetwork } from '@/services/connectivity';
import { captureException } from '@/services/telemetry';
import { useUserContext } from '@/session';
import { reportContext } from '../hooks/records';
import { splitJobs } from '../rules/leadStatus';

/** Long enough for the member to see that the pull did something. */
const PULL_WAIT = 1000;

type Lists = ReturnType<typeof splitJobs>;

/**
 * Gives undefined for a failure and for an abort, but reports only the failure. The abort check
 * follows the wait, so a pull that is overtaken during its second sends no request.
 */
async function readLists(companyId: number, signal: AbortSignal, wait: number) {
  try {
    if (wait) await new Promise(resolve => setTimeout(resolve, wait));
    if (signal.aborted) return undefined;
    const jobs = await getAllJobs(signal);
    return splitJobs(jobs, await getAllTradeLeads(companyId, signal));
  } catch (error) {
    if (!signal.aborted) captureException(error, reportContext('Fetch jobs'));
    return undefined;
  }
}

/** The lists of both tabs, loaded whenever the screen comes to the front or the signal returns. */
export function useJobs() {
  const { companyId } = useUserContext();
  const isOffline = useNetwork().isOnline === false;
  const [lists, setLists] = useState<Lists>();
  const [status, setStatus] = useState<'loading' | 'failed' | 'idle'>('loading');
  const latestLoad = useRef<AbortController>(undefined);

  const load = useCallback(
    async (wait = 0) => {
      if (isOffline) return;
      if (!companyId) return setStatus('idle');
      latestLoad.current?.abort();
      latestLoad.current = new AbortController();
      const { signal } = latestLoad.current;
      setStatus('loading');
      const loaded = await readLists(companyId, signal, wait);
      // An aborted load must not touch the state, which now belongs to a newer load or to the
      // cleanup below.
      if (signal.aborted) return;
      if (loaded) setLists(loaded);
      setStatus(loaded ? 'idle' : 'failed');
    },
    [companyId, isOffline],
  );

  useFocusEffect(
    useCallback(() => {
      load();
      return () => {
        latestLoad.current?.abort();
        // The aborted load returns without setting a status, so it would stay at 'loading' without
        // this.
        setStatus('idle');
      };
    }, [load]),
  );

  return {
    lists,
    loading: status === 'loading',
    error: status === 'failed',
    // A pull passes nothing and waits 1000 ms; refresh(true) starts at once.
    refresh: (atOnce = false) => load(atOnce ? 0 : PULL_WAIT),
  };
}
