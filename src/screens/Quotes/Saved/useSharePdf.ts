import { showFailureToast, useSingleAction } from '@/components';
import { IS_WEB } from '@/config';
import { type Quote, QuoteStatus } from '@/schemas';
import { openLink } from '@/services/device';
import { files } from '@/services/files';
import { useQuoteDetails } from '../hooks/useQuoteDetails';
import { locatePdf } from './useQuotePdf';

async function handOver(pdfReference: string, title: string) {
  const url = await locatePdf(pdfReference);
  if (IS_WEB) return openLink(url);
  const file = await files.download({ url, name: `${title}.pdf` });
  await files.share(file, 'application/pdf');
}

interface ShareOptions {
  logShare: () => void;
  /** Whether a share that succeeds is written to the document. */
  marksAsShared: boolean;
}

export function useSharePdf(quote: Quote, { logShare, marksAsShared }: ShareOptions) {
  const { updateDocumentStatus } = useQuoteDetails();

  async function share() {
    const { quoteId, pdfReference, title } = quote;
    if (!pdfReference) return;
    logShare();
    await handOver(pdfReference, title);
    if (marksAsShared) await updateDocumentStatus(quoteId, QuoteStatus.SHARED, quote);
  }

  return useSingleAction(() => share().catch(showFailureToast));
}
