import { Typography } from '@bwk/kit';
import { TapShield } from '@bwk/kit/overlay';
import { createTessalStyles, useMediaQuery } from '@bwk/style';
import { Fragment, type ReactNode } from 'react';
import { Pressable, type StyleProp, type TextStyle, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IS_WEB } from '@/config';
import { ContentSheet } from '../ContentSheet/ContentSheet';
import { Separator } from '../Separator/Separator';
import { Spinner } from '../Spinner/Spinner';

const FADE_TIME = 150;

export interface ActionMenuEntry {
  label: string;
  /** The menu stays open unless this closes it. */
  action: () => void;
  style?: StyleProp<TextStyle>;
  testID?: string;
  loading?: boolean;
}

interface ActionMenuProps {
  actions: ActionMenuEntry[];
  visible: boolean;
  onDismiss: () => void;
  renderHeader?: () => ReactNode;
  /** Covers the whole menu. */
  loading?: boolean;
  testID?: string;
}

/** A sheet with one full-width row for each thing the member can do. */
export function ActionMenu({
  actions,
  visible,
  onDismiss,
  renderHeader,
  loading,
  testID,
}: ActionMenuProps) {
  const { bottom } = useSafeAreaInsets();
  const isWide = useMediaQuery({ minWidth: 401 });

  return (
    <ContentSheet
      visible={visible}
      onDismiss={onDismiss}
      style={[styles.wrapper, { paddingBottom: bottom }, IS_WEB && isWide && styles.wide]}
      sheetProps={{ enableDynamicSizing: true }}
    >
      <View testID={testID}>
        {renderHeader && <View style={styles.header}>{renderHeader()}</View>}
        {actions.map((entry, index) => (
          <Fragment key={entry.label}>
            {index > 0 && <Separator />}
            <ActionRow entry={entry} isCovered={loading} />
          </Fragment>
        ))}
        {/* A question can take the place of the entries. */}
        <TapShield key={actions.map(({ label }) => label).join()} />
      </View>
      {loading && (
        <Animated.View
          style={styles.cover}
          entering={FadeIn.duration(FADE_TIME)}
          exiting={FadeOut.duration(FADE_TIME)}
        >
          <Spinner size={48} />
        </Animated.View>
      )}
    </ContentSheet>
  );
}

interface ActionRowProps {
  entry: ActionMenuEntry;
  /** A cover stops fingers, but neither a keyboard nor a screen reader. */
  isCovered?: boolean;
}

const ActionRow = ({
  entry: { label, action, style, testID, loading },
  isCovered,
}: ActionRowProps) => (
  <Pressable
    style={({ pressed }) => [styles.row, pressed && styles.pressed, loading && styles.busy]}
    onPress={() => action()}
    disabled={loading || isCovered}
    accessibilityRole="button"
    testID={testID}
  >
    <Typography use="bodyMedium" isCentred style={style}>
      {label}
    </Typography>
  </Pressable>
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  wrapper: { padding: 0, overflow: 'hidden' },
  wide: { minWidth: spacing(46) },
  header: {
    padding: spacing(3),
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  row: {
    width: '100%',
    paddingVertical: spacing(2),
    paddingHorizontal: spacing(3),
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  pressed: { backgroundColor: tessal.tokenColorLightBlue },
  busy: { backgroundColor: tessal.tokenColorLightGrey },
  cover: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
}));
