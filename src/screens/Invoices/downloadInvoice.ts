import { config } from '@/config';
import { DownloadError, files } from '@/services/files';
import { getFirebaseAuthToken } from '@/services/firebase';

/** Fetches an invoice's PDF into the cache, anew each time. */
export async function downloadInvoice(companyId: number, invoiceId: string) {
  // The id may come from a link, and becomes part of an address and of a file's name.
  if (/^\.{0,2}$|[/\\]/.test(invoiceId)) throw new Error('The invoice id is not valid.');

  const token = await getFirebaseAuthToken();
  if (!token) throw new Error("Couldn't retrieve the PDF. accessToken was null or undefined.");

  try {
    return await files.download({
      url: `${config.apiBaseUrl}/api/zuora/request/${companyId}/${encodeURIComponent(invoiceId)}`,
      name: `${invoiceId}.pdf`,
      headers: { Authorization: `Bearer ${token}` },
      folder: 'cache',
    });
  } catch (error) {
    if (!(error instanceof DownloadError)) throw error;
    throw new Error(`Unable to retrieve the Invoice data. Status code: ${error.status}`);
  }
}
