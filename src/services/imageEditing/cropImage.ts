import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { measureFile, type PickedImage } from '@/services/storage';

const MAX_IMAGE_SIZE = 1600;

/** Whole pixels of the picture as it is seen, that is with its stored orientation applied. */
export interface CropRectangle {
  originX: number;
  originY: number;
  width: number;
  height: number;
}

const isJpeg = (mimeType?: string) => mimeType === 'image/jpg' || mimeType === 'image/jpeg';

/** Saves a part of a picture as a new file, shrunk to at most 1600 pixels a side. */
export async function cropImage(image: PickedImage, area: CropRectangle): Promise<PickedImage> {
  const [format, extension] = isJpeg(image.mimeType)
    ? [SaveFormat.JPEG, 'jpg']
    : [SaveFormat.PNG, 'png'];

  const context = ImageManipulator.manipulate(image.uri).crop(area);
  if (Math.max(area.width, area.height) > MAX_IMAGE_SIZE) {
    context.resize(
      area.width > area.height ? { width: MAX_IMAGE_SIZE } : { height: MAX_IMAGE_SIZE },
    );
  }
  const rendered = await context.renderAsync();
  const { uri, width, height } = await rendered.saveAsync({ format, compress: 1 });

  const fileSize = await measureFile(uri);
  if (!fileSize) throw new Error('Something went wrong!');
  // A browser's address has no extension, and uploads tell the type by the name.
  const fileName = `cropped.${extension}`;
  return { uri, width, height, fileSize, fileName, mimeType: `image/${extension}` };
}
