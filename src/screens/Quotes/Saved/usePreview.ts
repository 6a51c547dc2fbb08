import { useEffect, useState } from 'react';
import type { Quote } from '@/schemas';
import { files } from '@/services/files';
import { withTimeLimit } from '@/services/http';
import { getDownloadURL } from '@/services/storage';

const ADDRESS_TIME_LIMIT = 15_000;

let previews = 0;

async function fetchPdf(pdfReference: string) {
  // The storage client by itself goes on trying for minutes.
  const search = withTimeLimit('Finding the PDF', ADDRESS_TIME_LIMIT, getDownloadURL(pdfReference));
  const address = await search;
  previews += 1;
  // Each preview has a file of its own. Android's viewer reads its file anew when its screen is
  // uncovered: with a shared one it would then show the document that lay on top.
  const name = `quote_preview_${previews}.pdf`;
  return { address, file: await files.download({ url: address, name, folder: 'cache' }) };
}

type FetchedPdf = Awaited<ReturnType<typeof fetchPdf>>;

/** Fetches a document's PDF. Its file goes with the screen, or when a new PDF has come. */
export function usePreview({ pdfReference, lastUpdatedAt, lastGeneratedPdfDate }: Quote) {
  // A new PDF can arrive under the old path.
  const version = [pdfReference, lastUpdatedAt?.getTime(), lastGeneratedPdfDate?.getTime()].join();
  const [fetched, setFetched] = useState<{ version: string } & Partial<FetchedPdf>>();

  useEffect(() => {
    if (!pdfReference) return;
    let isCurrent = true;
    const settle = (pdf?: FetchedPdf) => isCurrent && setFetched({ version, ...pdf });
    const fetching = fetchPdf(pdfReference);
    fetching.then(settle, () => settle());
    return () => {
      isCurrent = false;
      setFetched(undefined);
      fetching.then(({ file }) => files.remove(file)).catch(() => {});
    };
  }, [pdfReference, version]);

  const current = fetched?.version === version ? fetched : undefined;
  return {
    localFilePath: current?.file?.uri,
    /** Where the PDF can be had on the web. */
    address: current?.address,
    isFetching: Boolean(pdfReference) && !current,
    isUnreadable: current !== undefined && !current.file,
    /** A file that can't be drawn is as good as none. */
    onUnreadable: () => setFetched({ version }),
  };
}
