import { showFailureToast, useSingleAction } from '@/components';
import { IS_WEB } from '@/config';
import { type Quote, QuoteStatus } from '@/schemas';
import { openLink } from '@/services/device';
import { files } from '@/services/files';
import { useQuoteDetails } from '../hooks/useQuoteDetails';

async function handOver(url: string, title: string) {
  // Browsers open a new tab only right after the press.
  if (IS_WEB) return openLink(url);
  const file = await files.download({ url, name: `${title}.pdf` });
  await files.share(file, 'application/pdf');
}

interface ShareOptions {
  /** Where the PDF can be had on the web, once that is known. */
  pdfAddress?: string;
  logShare: () => void;
  /** Whether a share that succeeds is written to the document. */
  marksAsShared: boolean;
}

export function useSharePdf(quote: Quote, { pdfAddress, logShare, marksAsShared }: ShareOptions) {
  const { updateDocumentStatus } = useQuoteDetails();

  async function share() {
    if (!pdfAddress) return;
    logShare();
    await handOver(pdfAddress, quote.title);
    if (marksAsShared) await updateDocumentStatus(quote.quoteId, QuoteStatus.SHARED, quote);
  }

  return useSingleAction(() => share().catch(showFailureToast));
}
