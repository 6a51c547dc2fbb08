export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

/** Shows the system's own dialog. A tap outside closes it, which only `onDismiss` hears of. */
export type ShowAlert = (
  title: string,
  message: string,
  buttons: AlertButton[],
  onDismiss?: () => void,
) => void;
