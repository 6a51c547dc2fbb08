import { getDefaultStore, useAtomValue } from 'jotai';
import { memberAtom } from '@/services/sessionEnd';

interface PdfRequest {
  /** By the device's clock. */
  at: number;
  /** No PDF is on its way. */
  hasFailed: boolean;
}

/** The last request for each document's PDF that this device has sent. */
const requestsAtom = memberAtom<Record<string, PdfRequest | undefined>>({});
const store = getDefaultStore();

export function setPdfRequestFailed(quoteId: string, hasFailed: boolean) {
  const request = { at: Date.now(), hasFailed };
  store.set(requestsAtom, { ...store.get(requestsAtom), [quoteId]: request });
}

export const usePdfRequest = (quoteId: string) => useAtomValue(requestsAtom, { store })[quoteId];
