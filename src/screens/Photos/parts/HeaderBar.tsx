import { Icon, TextLink } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import type { ReactNode } from 'react';
import { Platform, Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NavBackIcon } from '@/components';
import { IS_WEB } from '@/config';

/** As high as the navigator's own header, which is taller in a browser. */
export const HEADER_HEIGHT = Platform.select({ web: 64, default: 56 });

interface HeaderBarProps {
  onPressBack: () => void;
  /** Stands in the middle. */
  children?: ReactNode;
  right?: ReactNode;
  backTestID?: string;
  testID: string;
}

/** For screens whose header changes with their mode. */
export function HeaderBar({ onPressBack, children, right, backTestID, testID }: HeaderBarProps) {
  const { top } = useSafeAreaInsets();

  return (
    <View style={[styles.bar, { paddingTop: top }]} testID={testID}>
      <View style={[styles.side, styles.left]}>
        <NavBackIcon onPress={onPressBack} testID={backTestID} />
      </View>
      <View style={styles.middle}>{children}</View>
      <View style={[styles.side, styles.right]}>{right}</View>
    </View>
  );
}

interface MenuButtonProps {
  onPress: () => void;
  /** Set while the menu is open. The button stays, unseen, as the focus comes back to it. */
  isHidden: boolean;
  testID: string;
}

export const MenuButton = ({ onPress, isHidden, testID }: MenuButtonProps) => (
  <Pressable
    role="button"
    aria-label="More options"
    hitSlop={12}
    onPress={onPress}
    style={isHidden && styles.hidden}
    testID={testID}
  >
    <Icon name="ellipsis" size={24} />
  </Pressable>
);

export const DoneLink = (props: { onPress: () => void; isDisabled?: boolean }) => (
  <TextLink label="Done" hitSlop={12} {...props} />
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  side: { minWidth: spacing(10), height: HEADER_HEIGHT, justifyContent: 'center' },
  left: { alignItems: 'flex-start', paddingLeft: IS_WEB ? 0 : spacing(2) },
  right: { alignItems: 'flex-end', paddingRight: spacing(3) },
  middle: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  hidden: { opacity: 0 },
}));
