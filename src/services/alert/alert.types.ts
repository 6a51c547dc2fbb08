export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

/** Shows the system's own dialog. A tap outside closes it and does nothing else. */
export type ShowAlert = (title: string, message: string, buttons: AlertButton[]) => void;
