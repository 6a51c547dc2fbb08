export const SUPPORTED_IMAGE_FORMATS = ['jpg', 'jpeg', 'png', 'tiff'];

/** A picture that the member chose from the library, dropped on the page or cropped. */
export interface PickedImage {
  uri: string;
  fileName?: string | null;
  /** Bytes. */
  fileSize?: number;
  mimeType?: string;
  width: number;
  height: number;
}
