import { IS_WEB } from '@/config';
import { showAlert } from '@/services/alert';

export function showSignOutConfirmation(onPress: () => void) {
  if (IS_WEB) {
    onPress();
    return;
  }
  showAlert('Are you sure?', "Please confirm that you'd like to log out of your account.", [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Log out', style: 'destructive', onPress: () => onPress() },
  ]);
}
