import { AppState } from 'react-native';
import Toast from 'react-native-toast-message';
import { IS_IOS } from '@/config';
import { holdWrite } from '@/services/sessionEnd';

export interface ToastOptions {
  type?: 'success' | 'error' | 'info' | 'undo';
  text1?: string;
  text2?: string;
  position?: 'bottom' | 'top';
  visibilityTime?: number;
  /** Every toast goes by itself, whatever is given here. */
  autoHide?: boolean;
  bottomOffset?: number;
  onPress?: () => void;
  onShow?: () => void;
  onHide?: () => void;
}

export interface UndoToastOptions extends Omit<ToastOptions, 'type'> {
  navigation: { addListener: (event: 'blur', listener: () => void) => () => void };
  /** The deferred write. It runs once, unless the member taps the toast or `hideToast` is called. */
  callback: () => Promise<unknown>;
  visibilityTime: number;
}

interface ShownToast {
  options: ToastOptions;
  timer?: ReturnType<typeof setTimeout>;
  onEnd: (isCancelled: boolean) => void;
}

const DEFAULT_VISIBILITY_TIME = 3000;
const DEFAULT_BOTTOM_OFFSET = IS_IOS ? 104 : 80;

let shown: ShownToast | undefined;
/** The toasts that were asked for while a failure was on screen, in order. */
const waiting: ToastOptions[] = [];

const shownFailure = () => (shown?.options.type === 'error' ? shown.options : undefined);

function end(toast: ShownToast | undefined, isCancelled = false) {
  if (!toast || toast !== shown) return;
  shown = undefined;
  clearTimeout(toast.timer);
  // The host goes first, so that a toast shown here or by `onEnd` stays.
  Toast.hide();
  for (const options of waiting.splice(0)) showToast(options);
  toast.onEnd(isCancelled);
}

/** A toast that comes while the member is elsewhere keeps its time for when they are back. */
function onceInView(start: () => void) {
  if (AppState.currentState !== 'background') return start();
  const subscription = AppState.addEventListener('change', state => {
    if (state !== 'active') return;
    subscription.remove();
    start();
  });
}

function show(options: ToastOptions, onEnd: ShownToast['onEnd']) {
  const replaced = shown;
  clearTimeout(replaced?.timer);

  const visibilityTime = options.visibilityTime || DEFAULT_VISIBILITY_TIME;
  const toast: ShownToast = { options, onEnd };
  shown = toast;
  onceInView(() => {
    if (toast === shown) toast.timer = setTimeout(() => end(toast), visibilityTime);
  });
  Toast.show({
    ...options,
    // The host's own timer is lost while a finger rests on the toast.
    autoHide: false,
    position: options.position ?? 'bottom',
    visibilityTime,
    bottomOffset: options.bottomOffset || DEFAULT_BOTTOM_OFFSET,
    onHide: () => end(toast),
  });

  replaced?.onEnd(false);
  return toast;
}

/** Takes the place of the toast on screen, but for a failure: that keeps its time. */
export function showToast(options: ToastOptions) {
  const failure = shownFailure();
  if (!failure) {
    show(options, () => options.onHide?.());
    return;
  }
  waiting.push(options);
  // A failure that is shown again gets its full time anew, and comes after the waiting toasts.
  if (failure.text1 === options.text1) end(shown);
}

/** Shows a toast that holds back an action, so that a tap can still undo it. */
export function showUndoToast({
  navigation,
  callback,
  onPress,
  onHide,
  ...options
}: UndoToastOptions) {
  // Its time to undo runs already, so this toast can't wait: a failure comes again afterwards.
  const failure = shownFailure();
  if (failure) waiting.unshift(failure);
  const stopWatchingScreen = navigation.addListener('blur', () => end(toast));
  // The write may go out before the toast ends, which then has nothing left to undo.
  const held = holdWrite(() => {
    end(toast);
    return callback();
  }, options.visibilityTime);
  const toast = show(
    {
      ...options,
      type: 'undo',
      onShow: undefined,
      onPress: () => {
        // The toast can still be tapped as it slides out, after the action has run.
        if (toast !== shown) return;
        end(toast, true);
        onPress?.();
      },
    },
    isCancelled => {
      stopWatchingScreen();
      if (isCancelled) held.drop();
      else held.send();
      onHide?.();
    },
  );
}

/** Hides the toast on screen. An action that it holds back is dropped. */
export function hideToast() {
  end(shown, true);
}
