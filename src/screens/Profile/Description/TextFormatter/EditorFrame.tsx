import { useEffect, useRef } from 'react';
import { Keyboard } from 'react-native';
import WebView from 'react-native-webview';
import type { EditorFrameProps } from './editorPage';

export function EditorFrame({ page, isFocused, onMessage, onLost }: EditorFrameProps) {
  const view = useRef<WebView>(null);

  // A web view keeps its focus when the keyboard closes, and its keyboard when the app moves on.
  useEffect(() => {
    if (!isFocused) return;
    const blur = () => view.current?.injectJavaScript('document.activeElement.blur(); true;');
    const subscription = Keyboard.addListener('keyboardDidHide', blur);
    return () => {
      subscription.remove();
      blur();
    };
  }, [isFocused]);

  return (
    <WebView
      ref={view}
      source={{ html: page }}
      // The view opens whatever this list leaves out in another app, unasked.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => url === 'about:blank'}
      setSupportMultipleWindows={false}
      nestedScrollEnabled
      hideKeyboardAccessoryView
      onRenderProcessGone={onLost}
      onContentProcessDidTerminate={onLost}
      onMessage={event => onMessage(JSON.parse(event.nativeEvent.data))}
    />
  );
}
