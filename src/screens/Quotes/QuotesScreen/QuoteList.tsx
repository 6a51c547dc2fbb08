import { Icon, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { amountFormatter, ErrorScreen, Loader, PageFooter } from '@/components';
import {
  BLANK_QUOTE_SCREEN,
  IS_WEB,
  SAVED_INVOICE_SCREEN,
  SAVED_QUOTE_SCREEN,
  SOMETHING_WENT_WRONG,
  TRY_AGAIN,
} from '@/config';
import type { Quote } from '@/schemas';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { SCREEN_TYPE } from '../constants';
import { useQuotes } from '../hooks/useQuotes';
import { QuoteStatusPill } from '../parts/QuoteStatusPill';
import { quoteDateFormatter } from '../rules/formats';
import {
  EMPTY_QUOTE_BANNER,
  INVOICE_LIST_ITEM_TITLE,
  QUOTE_LIST_ITEM_TITLE,
  QUOTES_LIST_ACCESSABILITY_LABEL,
} from '../texts';

const PLUS_SIZE = 60;
const PLUS_BOTTOM = IS_WEB ? 70 : 28;
const MAX_WIDTH = 560;

const testIds = createTestIds('quote-list', { LIST: 'list', PLUS_BUTTON: 'plus-button' });

export function QuoteList({ listInvoices = false }: { listInvoices?: boolean }) {
  const navigation = useNavigation();
  const plusBottom = PLUS_BOTTOM + useSafeAreaInsets().bottom;
  const { rows, isLoading, hasFailed, nextPage, loadMore } = useQuotes({ listInvoices });

  const open = (quoteId: string) => {
    const screenType = SCREEN_TYPE.List;
    if (listInvoices) navigation.navigate(SAVED_INVOICE_SCREEN, { invoiceId: quoteId, screenType });
    else navigation.navigate(SAVED_QUOTE_SCREEN, { quoteId, screenType });
  };

  const createQuote = () => {
    logEvent(EVENT_TYPE.QUOTE_CREATE_QUOTE);
    navigation.navigate(BLANK_QUOTE_SCREEN);
  };

  if (isLoading) return <Loader />;
  const showsList = !hasFailed && (listInvoices || !!rows?.length);

  return (
    <View style={[styles.screen, showsList && styles.behindList]} testID={testIds.ROOT}>
      {hasFailed && <ErrorScreen title={SOMETHING_WENT_WRONG} message={TRY_AGAIN} />}
      {!hasFailed && !showsList && <EmptyQuoteBanner />}
      {showsList && (
        <FlashList
          data={rows}
          keyExtractor={({ quoteId }) => quoteId}
          renderItem={({ item }) => <QuoteListItem quote={item} onPress={open} />}
          onEndReached={nextPage === 'failed' ? undefined : loadMore}
          onEndReachedThreshold={0.2}
          // Otherwise a new quote would come in above the top edge.
          maintainVisibleContentPosition={{ disabled: true }}
          ListFooterComponent={<PageFooter nextPage={nextPage} onRetry={loadMore} />}
          contentContainerStyle={{ paddingBottom: plusBottom + PLUS_SIZE }}
          testID={testIds.LIST}
        />
      )}
      <Pressable
        role="button"
        accessibilityLabel={QUOTES_LIST_ACCESSABILITY_LABEL.NEW_QUOTE_BUTTON}
        onPress={createQuote}
        style={[styles.plus, { bottom: plusBottom }]}
        testID={testIds.PLUS_BUTTON}
      >
        <Icon name="plus" color={palette.tessal.tokenColorPrimaryWhite} />
      </Pressable>
    </View>
  );
}

function QuoteListItem({ quote, onPress }: { quote: Quote; onPress: (quoteId: string) => void }) {
  return (
    <Pressable
      role="button"
      onPress={() => onPress(quote.quoteId)}
      style={styles.card}
      testID="quote-list-item"
    >
      <View style={styles.row}>
        <Typography use="bodySMSemiBold" isBranded>
          {quote.converted ? INVOICE_LIST_ITEM_TITLE : QUOTE_LIST_ITEM_TITLE}
        </Typography>
        <QuoteStatusPill status={quote.status} />
      </View>
      <Typography use="bodySemiBold" numberOfLines={2} style={styles.title}>
        {quote.title}
      </Typography>
      <View style={styles.row}>
        <Typography use="bodySmall" style={styles.date}>
          {quoteDateFormatter(quote.lastSharedDate ?? quote.createdDate)}
        </Typography>
        <Typography use="bodySemiBold">{amountFormatter(quote.totalAmount)}</Typography>
      </View>
    </Pressable>
  );
}

const EmptyQuoteBanner = () => (
  <View style={styles.bannerFrame}>
    <View style={styles.banner} testID="empty-quote-banner">
      <Typography use="bodyBold" isCentred>
        {EMPTY_QUOTE_BANNER.TITLE}
      </Typography>
      <Typography isCentred>{EMPTY_QUOTE_BANNER.MESSAGE}</Typography>
    </View>
  </View>
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  screen: { flex: 1, backgroundColor: tessal.tokenColorPrimaryWhite },
  behindList: { backgroundColor: tessal.tokenColorLightBlue },
  plus: {
    position: 'absolute',
    right: spacing(3),
    width: PLUS_SIZE,
    height: PLUS_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: PLUS_SIZE / 2,
    backgroundColor: tessal.tokenColorPrimaryBlue,
    boxShadow: `0 2px 8px ${tessal.tokenColorLightGrey}`,
  },
  card: {
    width: '100%',
    maxWidth: MAX_WIDTH,
    alignSelf: 'center',
    gap: spacing(0.5),
    marginTop: spacing(1),
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(1.5),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { maxWidth: '80%', color: tessal.tokenColorBlack },
  date: { color: tessal.tokenColorBlueGrey },
  bannerFrame: { alignItems: 'center', padding: spacing(3) },
  banner: {
    width: '100%',
    maxWidth: MAX_WIDTH,
    gap: spacing(1),
    padding: spacing(3),
    borderRadius: spacing(1),
    backgroundColor: tessal.tokenColorLightBlue,
  },
}));
