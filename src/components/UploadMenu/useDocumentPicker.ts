import { useState } from 'react';
import {
  CameraAccess,
  type PickedAsset,
  pickDocument,
  requestCameraAccess,
  takePhoto,
} from '@/services/storage';
import { useSingleAction } from '../useSingleAction';
import { UploadMenuOption } from './UploadMenu';

interface DocumentPickerOptions {
  mimeTypes: string[];
  onPicked: (asset: PickedAsset) => Promise<void>;
  /** The camera or the picker failed. */
  onError: (error: unknown) => void;
}

/** Gets a document from the camera or the device's files: the state of `UploadMenu` and `CameraPermissionsModal`. */
export function useDocumentPicker({ mimeTypes, onPicked, onError }: DocumentPickerOptions) {
  const [isMenuShown, setIsMenuShown] = useState(false);
  const [isCameraBlocked, setIsCameraBlocked] = useState(false);

  /** The menu stays until the camera or the picker has returned. */
  const [pickFrom] = useSingleAction(async (pick: () => Promise<PickedAsset | undefined>) => {
    const asset = await pick().catch(onError);
    setIsMenuShown(false);
    // Not awaited: the next document can be picked while this one uploads.
    if (asset) void onPicked(asset);
  });

  async function pickPhoto() {
    const access = await requestCameraAccess();
    if (access === CameraAccess.Blocked) setIsCameraBlocked(true);
    return access === CameraAccess.Granted ? takePhoto() : undefined;
  }

  const chooseFile = () => void pickFrom(() => pickDocument(mimeTypes));

  function handleMenuOption(option: UploadMenuOption) {
    if (option === UploadMenuOption.TakePhoto) void pickFrom(pickPhoto);
    else if (option === UploadMenuOption.UploadFile) chooseFile();
    else setIsMenuShown(false);
  }

  return {
    uploadMenuProps: { presented: isMenuShown, onSelectOption: handleMenuOption },
    cameraPermissionsProps: {
      presented: isCameraBlocked,
      onDismiss: () => setIsCameraBlocked(false),
    },
    presentUploadMenu: () => setIsMenuShown(true),
    chooseFile,
  };
}
