import { IS_WEB } from '@/config';
import { showAlert } from '@/services/alert';

/** The web edition asks only before unsaved work is lost: its log-out is one click in the menu. */
export function showSignOutConfirmation(onPress: () => void, hasUnsavedWork = false) {
  if (IS_WEB && !hasUnsavedWork) {
    onPress();
    return;
  }
  showAlert('Are you sure?', "Please confirm that you'd like to log out of your account.", [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Log out', style: 'destructive', onPress: () => onPress() },
  ]);
}
