import { useEffect, useState } from 'react';
import type { Quote } from '@/schemas';
import { files, type LocalFile } from '@/services/files';
import { withTimeLimit } from '@/services/http';
import { getDownloadURL } from '@/services/storage';
import { usePdfRequest } from '../hooks/pdfRequests';
import { hasPDFGenerationFailed } from '../rules/status';

/** How long a PDF may take before the member is told, and before they may ask for it again. */
export const PDF_WAIT = 10_000;

const ADDRESS_TIME_LIMIT = 15_000;

/** The storage client by itself goes on trying for minutes. */
export const locatePdf = (pdfReference: string) =>
  withTimeLimit('Finding the PDF', ADDRESS_TIME_LIMIT, getDownloadURL(pdfReference));

let previews = 0;

/**
 * Each preview has a file of its own. Android's viewer reads its file anew when its screen is
 * uncovered: with a shared one it would then show the document that lay on top.
 */
function downloadPreview(url: string) {
  previews += 1;
  return files.download({ url, name: `quote_preview_${previews}.pdf`, folder: 'cache' });
}

/** Follows a document's PDF: waits for it, fetches it, and tells when it counts as not coming. */
export function useQuotePdf(quote: Quote) {
  const { quoteId, pdfReference } = quote;
  const updatedAt = quote.lastUpdatedAt?.getTime();
  const isMissing = !pdfReference;
  // A new PDF can arrive under the old path.
  const version = [pdfReference, updatedAt, quote.lastGeneratedPdfDate?.getTime()].join();

  const request = usePdfRequest(quoteId);
  const hasRequestFailed = request?.hasFailed;
  // The wait counts from when the app first saw the change: the server dates it by another clock.
  const [seen, setSeen] = useState({
    updatedAt,
    at: updatedAt === undefined ? undefined : new Date(Math.max(updatedAt, request?.at ?? 0)),
  });
  if (seen.updatedAt !== updatedAt) setSeen({ updatedAt, at: new Date() });
  // Unknown at first. Once true, only a fetched PDF clears it.
  const [hasFailedPDFFetch, setHasFailedPDFFetch] = useState<boolean>();
  const [fetched, setFetched] = useState<{ version: string; uri?: string }>();
  const [isLate, setIsLate] = useState(false);

  useEffect(() => {
    const isStale = seen.at !== undefined && Date.now() - seen.at.getTime() >= PDF_WAIT;
    if (isMissing && (isStale || hasRequestFailed)) setHasFailedPDFFetch(true);
  }, [isMissing, seen, hasRequestFailed]);

  useEffect(() => {
    if (!pdfReference) return;
    let isCurrent = true;
    let preview: LocalFile | undefined;
    const settle = (file?: LocalFile) => {
      if (!isCurrent) return file && files.remove(file);
      preview = file;
      setFetched({ version, uri: file?.uri });
      setHasFailedPDFFetch(file === undefined);
    };
    locatePdf(pdfReference)
      .then(downloadPreview)
      .then(settle, () => settle());
    return () => {
      isCurrent = false;
      setFetched(undefined);
      if (preview) files.remove(preview);
    };
  }, [pdfReference, version]);

  const hasFailed =
    hasFailedPDFFetch === true || hasPDFGenerationFailed({ ...quote, lastUpdatedAt: seen.at });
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
    /** A file that can't be drawn is as good as none. */
    onUnreadable() {
      setFetched({ version });
      setHasFailedPDFFetch(true);
    },
    localFilePath: current?.uri,
    isLoading: hasFailedPDFFetch === undefined,
    isFetching: !isMissing && !current,
    isLate: isGenerating && isLate,
    hasFailed,
  };
}
