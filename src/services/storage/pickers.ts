import { getDocumentAsync } from 'expo-document-picker';
import {
  getCameraPermissionsAsync,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { pickImages } from './imageLibrary';
import type { PickedAsset } from './pickedAsset';
import type { PickedImage } from './pickedImage';

export enum CameraAccess {
  Granted,
  Refused,
  /** Refused for good: only the system's settings can change it. */
  Blocked,
}

/**
 * Asks the member for the camera. Whether it may ask can't be known before: after "Only this time"
 * Expo denies it, although Android would ask.
 */
export async function requestCameraAccess(): Promise<CameraAccess> {
  const before = await getCameraPermissionsAsync();
  if (before.granted) return CameraAccess.Granted;
  const { granted, canAskAgain } = await requestCameraPermissionsAsync();
  if (granted) return CameraAccess.Granted;
  return before.canAskAgain || canAskAgain ? CameraAccess.Refused : CameraAccess.Blocked;
}

/** Undefined when the member takes none. */
export async function takePhoto(): Promise<PickedAsset | undefined> {
  const { assets } = await launchCameraAsync();
  return assets?.[0];
}

/** The first photo or video chosen from the library; undefined when the member chooses none. */
export async function pickMedia(
  options: Pick<ImagePickerOptions, 'allowsEditing' | 'allowsMultipleSelection'>,
): Promise<PickedAsset | undefined> {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['images', 'videos'],
    quality: 1,
    ...options,
  });
  return assets?.[0];
}

/** One picture from the library; null when the member chooses none. */
export async function pickImage(): Promise<PickedImage | null> {
  const [image] = await pickImages(1);
  return image ?? null;
}

/** Undefined when the member chooses none. */
export async function pickDocument(mimeTypes: string[]): Promise<PickedAsset | undefined> {
  const { assets } = await getDocumentAsync({ type: mimeTypes, base64: false });
  return assets?.[0];
}
