import { atom, getDefaultStore, useAtomValue } from 'jotai';
import { onSessionEnd } from '@/services/sessionEnd';

/** The ids of the documents whose last PDF request failed: their screen needn't wait for one. */
const failedRequestsAtom = atom<string[]>([]);
const store = getDefaultStore();

onSessionEnd(() => store.set(failedRequestsAtom, []));

export function setPdfRequestFailed(quoteId: string, hasFailed: boolean) {
  const others = store.get(failedRequestsAtom).filter(id => id !== quoteId);
  store.set(failedRequestsAtom, hasFailed ? [...others, quoteId] : others);
}

export const useHasPdfRequestFailed = (quoteId: string) =>
  useAtomValue(failedRequestsAtom, { store }).includes(quoteId);
