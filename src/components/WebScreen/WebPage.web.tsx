import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isTrustedOrigin } from './loadRules';
import type { WebPageProps } from './webPageTypes';

interface PageReport {
  source: 'bwk-page';
  url: string;
  type: 'loaded' | 'navigate' | 'scroll' | 'message';
  y?: number;
  data?: string;
}

/**
 * A browser tells nothing of a foreign page in a frame. The member pages carry a script that reports
 * to the app, and that asks before it follows a link.
 */
export function WebPage({
  ref,
  uri,
  mayLoad,
  onNavigate,
  onMessage,
  onLoadEnd,
  renderLoading,
  testID,
}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [firstUri] = useState(uri);
  const visited = useRef([uri]);
  const [isLoading, setIsLoading] = useState(true);

  const tell = (type: 'open' | 'back' | 'reload', url?: string) =>
    frame.current?.contentWindow?.postMessage(
      { source: 'bwk-app', type, url },
      // The frame may show a foreign page by now, which must not receive the message.
      new URL(visited.current.at(-1) ?? uri).origin,
    );

  useImperativeHandle(ref, () => ({ goBack: () => tell('back'), reload: () => tell('reload') }));

  useEffect(() => {
    // A page that the member has reached by a link is there already.
    if (!frame.current || visited.current.at(-1) === uri) return;
    visited.current = [uri];
    frame.current.src = uri;
  }, [uri]);

  const arrive = (url: string) => {
    const pages = visited.current;
    if (pages.at(-2) === url) pages.pop();
    else if (pages.at(-1) !== url) pages.push(url);
    onNavigate({ url, canGoBack: pages.length > 1 });
  };

  const receive = useEffectEvent(
    ({ source, origin, data }: MessageEvent<PageReport | undefined>) => {
      if (source !== frame.current?.contentWindow || data?.source !== 'bwk-page') return;
      if (!isTrustedOrigin(origin, firstUri)) return;
      const { type, url } = data;
      if (type === 'loaded') arrive(url);
      if (type === 'scroll') onMessage({ data: String(data.y), url });
      if (type === 'message') onMessage({ data: String(data.data), url });
      if (type === 'navigate' && mayLoad({ url, navigationType: 'click' })) tell('open', url);
    },
  );

  useEffect(() => {
    const onWindowMessage = (event: MessageEvent) => receive(event);
    window.addEventListener('message', onWindowMessage);
    return () => window.removeEventListener('message', onWindowMessage);
  }, []);

  return (
    <View style={styles.fill}>
      <iframe
        ref={frame}
        src={firstUri}
        title="Web page"
        // Allows everything but `allow-top-navigation`, by which a page could replace the app.
        sandbox="allow-scripts allow-same-origin allow-forms allow-downloads allow-popups"
        onLoad={() => {
          setIsLoading(false);
          onLoadEnd();
        }}
        data-testid={testID}
        style={{ flex: 1, width: '100%', border: 0 }}
      />
      {isLoading && renderLoading()}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
