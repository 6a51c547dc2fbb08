import { useKeyboardHeight } from '@bwk/kit';
import { useSideMenuWidth } from '@bwk/kit/overlay';
import { Portal } from '@gorhom/portal';
import { useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Toast, { type ToastConfig } from 'react-native-toast-message';
import { useDeviceMediaQuery } from '../useDeviceMediaQuery';
import { FullWindowOverlay } from './FullWindowOverlay';
import { ToastLayout } from './ToastLayout';

/** The one host of all toasts. The app mounts it last inside the portal root. */
export function Toaster() {
  const keyboardHeight = useKeyboardHeight();
  const menuWidth = useSideMenuWidth();
  const window = useWindowDimensions();
  const width = useDeviceMediaQuery({ mobile: window.width - 48, tablet: window.width / 2 });

  // The host calls these as functions, not as components: no hooks here.
  const layouts = useMemo<ToastConfig>(
    () => ({
      success: toast => <ToastLayout {...toast} type="success" width={width} />,
      error: toast => <ToastLayout {...toast} type="error" width={width} />,
      info: toast => <ToastLayout {...toast} type="info" width={width} />,
      undo: toast => <ToastLayout {...toast} type="undo" width={width} />,
    }),
    [width],
  );

  return (
    <Portal>
      <FullWindowOverlay>
        <View
          pointerEvents="box-none"
          style={[StyleSheet.absoluteFill, { bottom: keyboardHeight, left: menuWidth }]}
        >
          <Toast config={layouts} />
        </View>
      </FullWindowOverlay>
    </Portal>
  );
}
