/*
 * Fills the shared information dialog with the texts about a refused camera. Both buttons dismiss
 * it through the caller, who owns `presented`; the primary one also opens the app's settings.
 */
import { palette } from '@bwk/style';
import { openAppSettings } from '@/services/device';
import { CAMERA_PERMISSIONS_DENIED_MODAL as TEXT } from '@/services/storage';
import { InformationModal } from '../InformationModal';
import { showFailureToast } from '../Toast/showFailureToast';

interface CameraPermissionsModalProps {
  presented: boolean;
  onDismiss: () => void;
  /** First words of the dialog's events. */
  eventName: string;
}

/** For a member who has refused the camera for good. */
export function CameraPermissionsModal({
  presented,
  onDismiss,
  eventName,
}: CameraPermissionsModalProps) {
  if (!presented) return null;
  return (
    <InformationModal
      icon="warning-circle-fill"
      iconColor={palette.tessal.tokenColorSystemOrange}
      modalTitle={TEXT.CAMERA_PERMISSION_DENIED}
      modalDescription={TEXT.YOU_NEED_TO_ALLOW}
      primaryButtonLabel={TEXT.GO_TO_SETTINGS}
      onPressPrimaryButton={() => {
        onDismiss();
        // Not awaited: the dialog has already been dismissed, and settings that fail to open are
        // reported in a toast.
        openAppSettings().catch(showFailureToast);
      }}
      mutedButtonLabel={TEXT.OK}
      onPressMutedButton={onDismiss}
      eventName={eventName}
    />
  );
}
