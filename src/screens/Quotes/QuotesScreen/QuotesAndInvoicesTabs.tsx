/*
 * Shows quotes and invoices as two top tabs, and over them at most one of the help menu and the
 * guide. One state value decides which: the header's button sets it to the menu, the menu can turn
 * it into the guide, and closing either clears it. The guide also opens without the menu, through
 * `useShowOnce` and its storage key. Both tabs use the same list component, which learns from a
 * prop that it has to list invoices.
 */
import { Icon } from '@bwk/kit';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { JobsNavigationLabel, TopTabNavigation, TopTabsScreen, useShowOnce } from '@/components';
import { STORAGE_KEY_QUOTESANDINVOICES_GUIDE_VIEWED as GUIDE_VIEWED } from '@/config';
import { MainNavigationType, useMainNavType } from '@/navigation';
import { INVOICES_TAB_NAME, QUOTES_TAB_NAME } from '../constants';
import { HELP_MENU, TAB_LABELS } from '../texts';
import { QuoteList } from './QuoteList';
import { QuotesAndInvoiceHelpMenu } from './QuotesAndInvoiceHelpMenu';
import { QuotesGuide } from './QuotesGuide';

const testIds = createTestIds('quotes-and-invoices-tabs', {
  QUOTES_TAB: 'quotes-tab',
  INVOICES_TAB: 'invoices-tab',
});

/**
 * Kept outside the render function so that its identity is stable. An inline component would be a
 * new type at each render, and the tab would remount and lose its state.
 */
const InvoiceList = () => <QuoteList listInvoices />;

/**
 * The order of the rows is the order of the tabs. `as const` keeps each row a tuple, so that the
 * destructuring below gives every position its own type.
 */
const TABS = [
  [QUOTES_TAB_NAME, TAB_LABELS.QUOTES, QuoteList, testIds.QUOTES_TAB],
  [INVOICES_TAB_NAME, TAB_LABELS.INVOICES, InvoiceList, testIds.INVOICES_TAB],
] as const;

export function QuotesAndInvoicesTabs() {
  const navigation = useNavigation();
  const { left, right } = useSafeAreaInsets();
  // Undefined means that neither is open. With one value instead of two flags, going from the menu
  // to the guide closes the menu in the same step.
  const [help, setHelp] = useState<'menu' | 'guide'>();
  const closeHelp = () => setHelp(undefined);

  useShowOnce(GUIDE_VIEWED, () => setHelp('guide'));

  // The header is drawn by the navigator, so the button has to reach it through the options.
  // `setHelp` keeps its identity, which leaves `navigation` as the one dependency.
  useEffect(() => {
    navigation.setOptions({ headerRight: () => <HelpButton onPress={() => setHelp('menu')} /> });
  }, [navigation]);

  return (
    <View style={[styles.screen, { paddingLeft: left, paddingRight: right }]} testID={testIds.ROOT}>
      <TopTabNavigation
        initialRouteName={QUOTES_TAB_NAME}
        screenOptions={{ lazy: true, tabBarIndicatorStyle: styles.indicator }}
      >
        {TABS.map(([name, label, List, testID]) => (
          <TopTabsScreen
            key={name}
            name={name}
            component={List}
            options={{
              title: label,
              tabBarButtonTestID: testID,
              tabBarLabel: ({ focused }) => (
                <JobsNavigationLabel focused={focused} primaryLabel={label} />
              ),
            }}
          />
        ))}
      </TopTabNavigation>
      {help === 'guide' && <QuotesGuide onClose={closeHelp} />}
      {help === 'menu' && (
        <QuotesAndInvoiceHelpMenu onClose={closeHelp} openGuide={() => setHelp('guide')} />
      )}
    </View>
  );
}

/**
 * It reads the navigation type itself, so the effect that puts it into the header need not run
 * again for that.
 */
function HelpButton({ onPress }: { onPress: () => void }) {
  // Unlike a stack's header, the drawer's has no margin of its own.
  const isInDrawer = useMainNavType() === MainNavigationType.DRAWER;
  return (
    <Pressable
      role="button"
      accessibilityLabel={HELP_MENU.TITLE}
      hitSlop={12}
      onPress={onPress}
      style={isInDrawer && styles.helpInDrawer}
    >
      <Icon name="question" color={palette.tessal.tokenColorSystemLinkBlue} />
    </Pressable>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  screen: { flex: 1, backgroundColor: tessal.tokenColorPrimaryWhite },
  indicator: { backgroundColor: tessal.tokenColorPrimaryBlue },
  helpInDrawer: { marginRight: spacing(2) },
}));
