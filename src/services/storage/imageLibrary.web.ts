import { type PickedImage, SUPPORTED_IMAGE_FORMATS } from './pickedImage';

const SUPPORTED_IMAGE_FORMATS_ACCEPT_ATTRIBUTE = SUPPORTED_IMAGE_FORMATS.map(
  format => `image/${format}`,
).join(', ');

/** 0 by 0 for a file that the browser cannot draw. */
const getImageDimensions = (uri: string) =>
  new Promise<{ width: number; height: number }>(resolve => {
    const image = new Image();
    image.onload = () => resolve({ width: image.naturalWidth, height: image.naturalHeight });
    image.onerror = () => resolve({ width: 0, height: 0 });
    image.src = uri;
  });

async function describe(file: File): Promise<PickedImage> {
  // An empty file has nothing to upload: without an address it counts as one that can't be loaded.
  const uri = file.size > 0 ? URL.createObjectURL(file) : '';
  const dimensions = await getImageDimensions(uri);
  const mimeType = file.type || undefined;
  return { uri, fileName: file.name, fileSize: file.size, mimeType, ...dimensions };
}

/** The library's own chooser takes no filter, and refuses a whole pick over one foreign file. */
const chooseFiles = (multiple: boolean) =>
  new Promise<File[]>(resolve => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = SUPPORTED_IMAGE_FORMATS_ACCEPT_ATTRIBUTE;
    input.multiple = multiple;
    input.hidden = true;
    input.onchange = input.oncancel = () => {
      resolve([...(input.files ?? [])]);
      input.remove();
    };
    document.body.append(input);
    input.click();
  });

export const pickImages = async (limit: number): Promise<PickedImage[]> =>
  Promise.all((await chooseFiles(limit > 1)).map(describe));

/** A dropped file; null unless it can be read as a picture. */
export async function fileToImagePicked(file: File): Promise<PickedImage | null> {
  const image = await describe(file);
  if (image.width && image.height) return image;
  URL.revokeObjectURL(image.uri);
  return null;
}
