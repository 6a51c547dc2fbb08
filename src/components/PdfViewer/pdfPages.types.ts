export interface PdfPagesProps {
  /** A file from `files.download`. */
  uri: string;
  /** The viewer or the file could not be read: nothing is drawn. */
  onError?: (error: unknown) => void;
}
