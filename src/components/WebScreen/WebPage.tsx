import type { Ref } from 'react';
import WebView from 'react-native-webview';
import type { WebPageProps } from './webPageTypes';

const REPORT_SCROLLING = `
  window.addEventListener('scroll', function () {
    var offset = document.documentElement.scrollTop || document.body.scrollTop;
    window.ReactNativeWebView.postMessage(String(offset));
  });
  true;
`;

export const WebPage = ({
  ref,
  uri,
  mayLoad,
  onNavigate,
  onMessage,
  ...webViewProps
}: WebPageProps) => (
  <WebView
    ref={ref as Ref<WebView>}
    source={{ uri }}
    // The view opens whatever this list leaves out in another app, unasked. `mayLoad` decides alone.
    originWhitelist={['*']}
    setSupportMultipleWindows={false}
    injectedJavaScriptBeforeContentLoaded={REPORT_SCROLLING}
    startInLoadingState
    onShouldStartLoadWithRequest={mayLoad}
    // Without a handler the view writes the failed address, token and all, to the device's log.
    onError={() => {}}
    onNavigationStateChange={onNavigate}
    onMessage={event => onMessage(event.nativeEvent)}
    {...webViewProps}
  />
);
