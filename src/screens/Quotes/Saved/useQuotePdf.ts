import { useState } from 'react';
import { useHasLasted } from '@/components';
import type { Quote } from '@/schemas';
import { usePdfRequest } from '../hooks/pdfRequests';
import { hasPDFGenerationFailed } from '../rules/status';
import { usePreview } from './usePreview';

/** How long a PDF may take before the member is told, and before they may ask for it again. */
export const PDF_WAIT = 10_000;

/** Follows a document's PDF: waits for it, fetches it, and tells when it counts as not coming. */
export function useQuotePdf(quote: Quote) {
  const preview = usePreview(quote);
  const request = usePdfRequest(quote.quoteId);
  const isMissing = !quote.pdfReference;
  const updatedAt = quote.lastUpdatedAt?.getTime();

  // The wait counts from when the app first saw the change: the server dates it by another clock.
  const [lastSeen, setLastSeen] = useState({
    updatedAt,
    at: updatedAt && Math.max(updatedAt, request?.at ?? 0),
  });
  const seen = lastSeen.updatedAt === updatedAt ? lastSeen : { updatedAt, at: Date.now() };
  if (seen !== lastSeen) setLastSeen(seen);

  // Only a fetched PDF ends a failure: until then the member can ask again.
  const [outcome, setOutcome] = useState<'failed' | 'fine' | undefined>(() =>
    isMissing && seen.at && Date.now() - seen.at >= PDF_WAIT ? 'failed' : undefined,
  );
  const hasFailed =
    !preview.localFilePath &&
    (outcome === 'failed' ||
      preview.isUnreadable ||
      (isMissing && request?.hasFailed === true) ||
      hasPDFGenerationFailed({ ...quote, lastUpdatedAt: seen.at ? new Date(seen.at) : undefined }));
  const isLate = useHasLasted(isMissing && !hasFailed && (updatedAt ?? true), PDF_WAIT);

  const isFine = isLate || preview.localFilePath !== undefined;
  const newOutcome = hasFailed ? 'failed' : isFine ? 'fine' : outcome;
  if (newOutcome !== outcome) setOutcome(newOutcome);

  return { ...preview, isLoading: newOutcome === undefined, isLate, hasFailed };
}
