/*
 * Shows a web page in a native screen with pull-to-refresh and a back button. `source` is the
 * address handed to the page, and each load request goes through `mayLoad`, which lets it in,
 * passes it to the device or drops it. Navigation events and texts posted by the page then decide
 * whether the back button shows and, on Android, whether pulling down refreshes.
 */
import { useBackAction } from '@bwk/kit/overlay';
import { createTessalStyles } from '@bwk/style';
import { useEffect, useRef, useState } from 'react';
import { RefreshControl, ScrollView } from 'react-native';
import { type Edge, SafeAreaView } from 'react-native-safe-area-context';
import { IS_ANDROID, IS_WEB } from '@/config';
import { BackButton } from '../BackButton/BackButton';
import { Loader } from '../Loader/Loader';
import { openExternalLink } from '../openExternalLink';
import { useHasScreenFocus } from '../useHasScreenFocus';
import { isAllowedDomain, isBasePage, isBlockedDomain, shouldOpenNativeApp } from './loadRules';
import { WebPage } from './WebPage';
import type { LoadRequest, WebPageHandle } from './webPageTypes';

/**
 * An offset counts as the top only below this value: 4.9 does, 5 does not.
 */
const TOP_OF_PAGE = 5;
const CUSTOMER_PAGE = /company-customers|customer-details/;

interface WebScreenProps {
  /** The first address. A later change of it does nothing. */
  uri: string;
  /** Loads the first address afresh whenever the member comes to the screen or leaves it. */
  forceReload?: boolean;
  allowExternalLinks?: boolean;
  /**
   * Lets addresses outside the allowed bases load too; blocked ones are still refused.
   */
  disableDomainRestriction?: boolean;
  /** Shown while a page loads. */
  message?: string;
  /**
   * Matched as plain substrings anywhere in an address, not as prefixes.
   */
  additionalBaseUrls?: string[];
  safeAreaEdges?: Edge[];
  /** A say in what loads inside the screen. Outside addresses never get this far. */
  onShouldStartLoadWithRequest?: (request: LoadRequest) => boolean;
}

/** Shows a page of the member web app inside the app. */
export function WebScreen({
  uri,
  forceReload = false,
  allowExternalLinks = false,
  disableDomainRestriction = false,
  message,
  additionalBaseUrls = [],
  safeAreaEdges = ['top', 'left', 'right'],
  onShouldStartLoadWithRequest,
}: WebScreenProps) {
  const page = useRef<WebPageHandle>(null);
  const [source, setSource] = useState(uri);
  const [canGoBack, setCanGoBack] = useState(false);
  const [isRefreshing, setIsRefreshing] = useState(false);
  // Starts false, so on Android the pull gesture stays off until the page has posted an offset
  // near the top.
  const [isAtTop, setIsAtTop] = useState(false);
  const hasFocus = useHasScreenFocus();

  // biome-ignore lint/correctness/useExhaustiveDependencies: coming and leaving both load it afresh, always from the first address
  useEffect(() => {
    if (forceReload && !IS_WEB) {
      // The timestamp makes the address differ from the last one, so that the state changes and
      // the page loads again. "/a" becomes "/a?t=…", and "/a?b=1" becomes "/a?b=1&t=…".
      setSource(`${uri}${uri.includes('?') ? '&' : '?'}t=${Date.now()}`);
    }
  }, [forceReload, hasFocus]);

  const goBack = () => {
    page.current?.goBack();
    setCanGoBack(false);
  };

  useBackAction(canGoBack && hasFocus, () => page.current?.goBack());

  const mayLoad = (request: LoadRequest) => {
    const { url, navigationType } = request;
    // This comes first so that `disableDomainRestriction` cannot let a blocked address through.
    if (isBlockedDomain(url)) return false;

    const belongsToDevice = shouldOpenNativeApp(url);
    if (disableDomainRestriction || isAllowedDomain(url)) {
      // The caller is asked before anything opens, so its refusal also stops a `tel:` or `mailto:`
      // link from reaching the device.
      const isWanted = onShouldStartLoadWithRequest?.(request) ?? true;
      if (isWanted && belongsToDevice) openExternalLink(url);
      return isWanted && !belongsToDevice;
    }

    // Away from Android only a click counts, so a page's own redirect opens nothing outside. On
    // Android any request counts.
    const isFollowed = navigationType === 'click' || IS_ANDROID;
    if (isFollowed && (belongsToDevice || allowExternalLinks)) openExternalLink(url);
    return false;
  };

  const updateBack = (url: string, hasHistory: boolean) =>
    setCanGoBack(hasHistory && !isBasePage(url, additionalBaseUrls));

  return (
    <SafeAreaView style={styles.screen} edges={safeAreaEdges}>
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={
          <RefreshControl
            enabled={!IS_ANDROID || isAtTop}
            refreshing={isRefreshing}
            onRefresh={() => {
              setIsRefreshing(true);
              page.current?.reload();
            }}
          />
        }
      >
        {canGoBack && !isBasePage(source, additionalBaseUrls) && (
          <BackButton style={styles.back} onPress={goBack} testID={WebScreen.testIds.BUTTON} />
        )}
        <WebPage
          ref={page}
          uri={source}
          mayLoad={mayLoad}
          onNavigate={({ url, canGoBack: hasHistory }) => {
            // The back button also tests `source`. After opening on a base page it therefore stays
            // hidden, even with history, until a customer page takes over as `source`.
            if (CUSTOMER_PAGE.test(url)) setSource(url);
            updateBack(url, hasHistory);
          }}
          onMessage={({ data, url }) => {
            if (data === 'navigated|true') updateBack(url, true);
            // An offset of "0" gives true and "12.5" false. A text such as "navigated|true" parses
            // to NaN, which compares as false, so a navigation turns the Android pull off until
            // the next offset arrives.
            setIsAtTop(Number.parseFloat(data) < TOP_OF_PAGE);
          }}
          onLoadEnd={() => setIsRefreshing(false)}
          renderLoading={() => <Loader message={message} />}
          testID={WebScreen.testIds.WEBVIEW}
        />
      </ScrollView>
    </SafeAreaView>
  );
}

WebScreen.testIds = { WEBVIEW: 'webscreen-webview', BUTTON: 'webscreen-button' };

const styles = createTessalStyles(({ palette, spacing }) => ({
  screen: { flex: 1, backgroundColor: palette.tessal.tokenColorPrimaryWhite },
  content: { flexGrow: 1 },
  back: { alignSelf: 'flex-start', paddingHorizontal: spacing(2), paddingVertical: spacing(1.5) },
}));
