import { useEffect, useState } from 'react';
import type { Quote } from '@/schemas';
import { files } from '@/services/files';
import { withTimeLimit } from '@/services/http';
import { getDownloadURL } from '@/services/storage';
import { useHasPdfRequestFailed } from '../hooks/failedPdfRequests';
import { hasPDFGenerationFailed } from '../rules/status';

/** How long a PDF may take before the member is told, and before they may ask for it again. */
export const PDF_WAIT = 10_000;

const PREVIEW_FILE = 'quote_preview.pdf';
const ADDRESS_TIME_LIMIT = 15_000;

/** The storage client by itself goes on trying for minutes. */
export const locatePdf = (pdfReference: string) =>
  withTimeLimit('Finding the PDF', ADDRESS_TIME_LIMIT, getDownloadURL(pdfReference));

/** Follows a document's PDF: waits for it, fetches it, and tells when it counts as not coming. */
export function useQuotePdf(quote: Quote) {
  const { quoteId, pdfReference } = quote;
  const updatedAt = quote.lastUpdatedAt?.getTime();
  const isMissing = !pdfReference;
  // A new PDF can arrive under the old path.
  const version = [pdfReference, updatedAt, quote.lastGeneratedPdfDate?.getTime()].join();

  const hasRequestFailed = useHasPdfRequestFailed(quoteId);
  // Unknown at first. Once true, only a fetched PDF clears it.
  const [hasFailedPDFFetch, setHasFailedPDFFetch] = useState<boolean>();
  const [fetched, setFetched] = useState<{ version: string; uri?: string }>();
  const [isLate, setIsLate] = useState(false);

  useEffect(() => {
    const isStale = updatedAt !== undefined && Date.now() - updatedAt >= PDF_WAIT;
    if (isMissing && (isStale || hasRequestFailed)) setHasFailedPDFFetch(true);
  }, [isMissing, updatedAt, hasRequestFailed]);

  useEffect(() => {
    if (!pdfReference) return;
    let isCurrent = true;
    const settle = (uri?: string) => {
      if (!isCurrent) return;
      setFetched({ version, uri });
      setHasFailedPDFFetch(uri === undefined);
    };
    locatePdf(pdfReference)
      // A fetch that has been overtaken must not write over the newer file.
      .then(url => (isCurrent ? files.download({ url, name: PREVIEW_FILE }) : undefined))
      .then(
        file => settle(file?.uri),
        () => settle(),
      );
    return () => {
      isCurrent = false;
      setFetched(undefined);
    };
  }, [pdfReference, version]);

  const hasFailed = hasFailedPDFFetch === true || hasPDFGenerationFailed(quote);
  const isGenerating = isMissing && !hasFailed;

  // biome-ignore lint/correctness/useExhaustiveDependencies: each update starts the wait afresh
  useEffect(() => {
    if (!isGenerating) return;
    const timer = setTimeout(() => {
      setIsLate(true);
      setHasFailedPDFFetch(false);
    }, PDF_WAIT);
    return () => {
      clearTimeout(timer);
      setIsLate(false);
    };
  }, [isGenerating, updatedAt]);

  const current = fetched?.version === version ? fetched : undefined;
  return {
    localFilePath: current?.uri,
    isLoading: hasFailedPDFFetch === undefined,
    isFetching: !isMissing && !current,
    isLate: isGenerating && isLate,
    hasFailed,
  };
}
