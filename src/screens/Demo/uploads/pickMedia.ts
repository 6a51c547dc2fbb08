import { type ImagePickerOptions, launchImageLibraryAsync } from 'expo-image-picker';

/** The place of the first chosen photo or video; undefined when none was chosen. */
export async function pickMedia(
  options: Pick<ImagePickerOptions, 'allowsEditing' | 'allowsMultipleSelection'>,
): Promise<string | undefined> {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['images', 'videos'],
    quality: 1,
    ...options,
  });
  return assets?.[0]?.uri;
}
