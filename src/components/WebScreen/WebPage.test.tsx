/*
 * Makes the native view report a failed load and checks both results: the library's error view
 * appears, and the token in the address stays out of the console warnings.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { WebPage } from './WebPage';

// The library's own code for Android, around a plain view.
jest.mock('react-native-webview', () =>
  jest.requireActual('react-native-webview/src/WebView.android'),
);
jest.mock('react-native-webview/src/NativeRNCWebViewModule', () => ({}));
// A plain host element of this name takes the place of the native view, so the test can send it
// events.
jest.mock('react-native-webview/src/RNCWebViewNativeComponent', () => 'RNCWebView');

test('a page that fails to load says so, and keeps its address out of the log', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const url = 'https://members.example/offers?viewapp=true&tok=secret';
  await render(
    <WebPage
      ref={null}
      uri={url}
      mayLoad={() => true}
      onNavigate={jest.fn()}
      onMessage={jest.fn()}
      onLoadEnd={jest.fn()}
      renderLoading={() => <View />}
      testID="page"
    />,
  );

  await fireEvent(screen.getByTestId('page', { includeHiddenElements: true }), 'loadingError', {
    nativeEvent: { url, code: -2, description: 'net::ERR_NAME_NOT_RESOLVED' },
    // The library's error handler calls these two methods, so a hand-made event has to bring them.
    persist() {},
    isDefaultPrevented: () => false,
  });

  expect(screen.getByText('Error loading page')).toBeTruthy();
  expect(JSON.stringify(warn.mock.calls)).not.toContain('secret');
});
