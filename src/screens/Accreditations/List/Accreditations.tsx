/*
 * Shows the member's accreditations as one list, in which status headers and rows are items of a
 * single array, or a web page while the feature flag is off. The records and the library load
 * separately, and the content waits for both. toListItems then joins them with the current date,
 * unless hasFailed puts the failure screen in place of the rows. The introduction leads to the
 * create screen, and a row leads to the update screen with the id as its parameter.
 */
import { Button, Icon, LoadingGuard, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorScreen, MemberWebPage } from '@/components';
import {
  ACCREDITATIONS_CREATE_SCREEN,
  ACCREDITATIONS_UPDATE_SCREEN,
  IS_WEB,
  SOMETHING_WENT_WRONG,
  TRY_AGAIN,
} from '@/config';
import { useToday } from '@/services/clock';
import { useFeatureFlag } from '@/state';
import { AccreditationStatus, getStatusLine, type ListItem, toListItems } from '../statusRules';
import { ACCREDITATIONS } from '../texts';
import { useAccreditationLibrary, useAccreditations } from '../useAccreditations';

const testIds = createTestIds('accreditations', {
  DESCRIPTION: 'description',
  ADD_BUTTON: 'add-button',
  STATUS: 'status',
  STATUS_COUNT: 'status-count',
  ITEM: 'list-item',
  ITEM_TITLE: 'list-item-title',
  ITEM_STATUS: 'list-item-status',
});

/**
 * The flag picks between two components instead of branching inside one. The hooks of the list
 * therefore run only while it is enabled, and a change of the flag swaps components without
 * upsetting the order of hooks.
 */
export function Accreditations() {
  const isListEnabled = useFeatureFlag('enable_accreditations_v1');
  return isListEnabled ? <AccreditationsV1 /> : <MemberWebPage path="/vetting-information" />;
}

function AccreditationsV1() {
  const { bottom } = useSafeAreaInsets();
  const library = useAccreditationLibrary();
  const now = useToday();
  // With no data at all, the list's own error decides. With data, three conditions must meet: 2
  // records, a library error and an empty map count as a failure, while 0 records or a map that
  // still has entries do not, whatever the error says.
  const { data, loading, error } = useAccreditations();
  // A record has no row without its entry in the library.
  const hasFailed = data ? data.length > 0 && library.error && library.map.size === 0 : error;

  // A failure empties the list on purpose, because FlashList shows ListEmptyComponent only when
  // there are no items. A member who simply holds none gets null there and sees just the
  // introduction. On native the introduction stands above the list and stays put while rows
  // scroll; on the web it is the list's header and scrolls along. Item types let FlashList reuse a
  // cell for another item of the same kind, and the key prefix keeps headers apart from rows,
  // whose key is the bare id.
  return (
    <LoadingGuard style={styles.screen}>
      {!library.loading && !loading && (
        <View style={styles.column} testID={testIds.ROOT}>
          {!IS_WEB && <Introduction />}
          <FlashList
            data={data && !hasFailed ? toListItems(data, library.map, now) : []}
            getItemType={({ kind }) => kind}
            keyExtractor={item =>
              item.kind === 'header' ? `header-${item.status}` : `${item.record.accreditationId}`
            }
            renderItem={({ item }) =>
              item.kind === 'header' ? (
                <SectionHeader {...item} />
              ) : (
                <AccreditationListItem {...item} />
              )
            }
            ListHeaderComponent={IS_WEB ? Introduction : null}
            ListEmptyComponent={hasFailed ? Failure : null}
            // A section that appears at the top must be seen.
            maintainVisibleContentPosition={{ disabled: true }}
            contentContainerStyle={{ paddingBottom: bottom }}
          />
        </View>
      )}
    </LoadingGuard>
  );
}

/**
 * Takes no props and finds the navigation itself, so it works both as an element above the list
 * and as a component handed to ListHeaderComponent.
 */
function Introduction() {
  const navigation = useNavigation();
  return (
    <View style={[styles.introduction, styles.groupEnd]}>
      <Typography use="bodySmall" testID={testIds.DESCRIPTION}>
        {ACCREDITATIONS.DESCRIPTION}
      </Typography>
      <Button
        block
        variant="secondary"
        label={ACCREDITATIONS.ADD_BUTTON_LABEL}
        onPress={() => navigation.navigate(ACCREDITATIONS_CREATE_SCREEN)}
        testID={testIds.ADD_BUTTON}
      />
    </View>
  );
}

/**
 * Defined at module level so that its identity stays the same between renders. A component created
 * inside the screen would be a new type each time and would mount afresh.
 */
const Failure = () => (
  <ErrorScreen title={SOMETHING_WENT_WRONG} message={TRY_AGAIN} style={styles.failure} />
);

/**
 * The intersection narrows the ListItem union to its header variant. Being accessible as a whole,
 * the view is read out as one heading, such as a status followed by (3), not as two separate
 * texts.
 */
function SectionHeader({ status, count }: ListItem & { kind: 'header' }) {
  return (
    <View accessible role="heading" aria-level={2} style={[styles.header, styles.groupEnd]}>
      <Typography use="bodySMSemiBold" testID={testIds.STATUS}>
        {status}
      </Typography>
      <Typography use="bodySmall" isMuted testID={testIds.STATUS_COUNT}>
        {` (${count})`}
      </Typography>
    </View>
  );
}

/**
 * The border depends on the position: the last row of a group gets the full line that also closes
 * headers and the introduction, the others a hairline. Of the statuses, Expired alone turns the
 * status line red.
 */
function AccreditationListItem({
  record,
  entry,
  status,
  isLastInGroup,
}: ListItem & { kind: 'row' }) {
  const navigation = useNavigation();
  const id = record.accreditationId;
  return (
    <Pressable
      role="button"
      onPress={() => navigation.navigate(ACCREDITATIONS_UPDATE_SCREEN, { id })}
      style={({ pressed }) => [
        styles.row,
        isLastInGroup ? styles.groupEnd : styles.separated,
        pressed && styles.pressed,
      ]}
      testID={`${testIds.ITEM}-${id}`}
    >
      <View style={styles.texts}>
        <Typography use="bodySemiBold" numberOfLines={1} testID={testIds.ITEM_TITLE}>
          {entry.name}
        </Typography>
        <Typography
          use="bodySmall"
          style={status === AccreditationStatus.Expired ? styles.expired : styles.statusLine}
          testID={testIds.ITEM_STATUS}
        >
          {getStatusLine(record, status)}
        </Typography>
      </View>
      <Icon name="chevron-right" size={20} color={palette.tessal.tokenColorBlueGrey} />
    </Pressable>
  );
}

/**
 * Order matters where these styles are combined. The pressed style comes last in a row's array, so
 * its background wins over the white of the row itself.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  screen: { flex: 1, backgroundColor: tessal.tokenColorLightBlue },
  column: { flex: 1, width: '100%', maxWidth: spacing(100), alignSelf: 'center' },
  introduction: {
    gap: spacing(2),
    padding: spacing(3),
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  failure: { paddingTop: spacing(6), paddingBottom: spacing(6) },
  header: {
    flexDirection: 'row',
    paddingHorizontal: spacing(3),
    paddingTop: spacing(2.5),
    paddingBottom: spacing(1),
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1),
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(1.75),
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  separated: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: tessal.tokenColorLighterGrey,
  },
  groupEnd: { borderBottomWidth: 1, borderColor: tessal.tokenColorLighterGrey },
  pressed: { backgroundColor: tessal.tokenColorBlueEight },
  texts: { flex: 1 },
  statusLine: { color: tessal.tokenColorBlueGrey },
  expired: { color: tessal.tokenColorPrimaryRed },
}));
