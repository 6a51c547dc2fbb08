import type { ReactNode } from 'react';

export interface PdfPagesProps {
  /** A file from `files.download`. */
  uri: string;
  /** The viewer or the file could not be read: nothing is drawn. */
  onError?: (error: unknown) => void;
  /** Stands in while the viewer's code loads; in a browser, until the first page is drawn. */
  placeholder?: ReactNode;
}
