import { launchImageLibraryAsync } from 'expo-image-picker';
import type { PickedImage } from './pickedImage';

/** The pictures in the order of picking; none when the member cancels. A picker may ignore the limit. */
export async function pickImages(limit: number): Promise<PickedImage[]> {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    quality: 1,
    allowsMultipleSelection: limit > 1,
    orderedSelection: true,
    selectionLimit: limit,
  });
  return assets ?? [];
}

/** Nothing can be dropped on a phone. */
export const fileToImagePicked = async (_file: File): Promise<PickedImage | null> => null;
