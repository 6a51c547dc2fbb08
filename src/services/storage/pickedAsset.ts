import type { DocumentPickerAsset } from 'expo-document-picker';
import type { ImagePickerAsset } from 'expo-image-picker';
import { measureFile } from './localFile';
import { extensionOf, lastSegmentOf } from './paths';

type ImageAsset = Pick<ImagePickerAsset, 'uri' | 'width' | 'height' | 'fileName'>;
type DocumentAsset = Pick<DocumentPickerAsset, 'uri' | 'name' | 'mimeType'>;

/** What the camera, the image library or the document picker gives. */
export type PickedAsset = ImageAsset | DocumentAsset;

export interface NormalisedDocument {
  fileName: string;
  fileSizeBytes: number;
  /** A MIME type or an extension. */
  fileType: string;
  uri: string;
  /** Its path in the file storage. */
  reference: string;
  isRetryable: boolean;
}

const isImagePickerAsset = (asset: Partial<ImageAsset>): asset is ImageAsset =>
  asset.uri !== undefined && asset.width !== undefined && asset.height !== undefined;

function nameOfImage({ fileName, uri }: ImageAsset): string {
  const lastSegment = lastSegmentOf(uri);
  return fileName ?? (lastSegment.includes('.') ? lastSegment : '');
}

/** Measures the file itself: the pickers may leave its size out. */
export async function normaliseDocument(
  asset: PickedAsset,
  reference: string,
): Promise<NormalisedDocument> {
  const isImage = isImagePickerAsset(asset);
  const fileName = isImage ? nameOfImage(asset) : asset.name;
  return {
    fileName,
    fileType: (!isImage && asset.mimeType) || extensionOf(fileName),
    fileSizeBytes: asset.uri ? await measureFile(asset.uri) : 0,
    uri: asset.uri,
    reference,
    isRetryable: false,
  };
}
