/*
 * Lays out an optional icon and the children in one pressable row, whose role depends on its
 * props. With `onPress` it is a button that the Tab key reaches. With `holdsField` it steps back
 * in favour of the field inside, and without `onPress` it has no button role.
 */
import { Icon, type IconName } from '@bwk/kit';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

interface IconInputProps {
  children?: ReactNode;
  iconName: IconName;
  onPress?: () => void;
  showIcon?: boolean;
  /** Its press only leads to a text field inside: the row is then no control of its own. */
  holdsField?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
}

/** A white row with a leading icon that opens something to choose or fill in. */
export function IconInput({
  children,
  iconName,
  onPress,
  showIcon = true,
  holdsField = false,
  style,
  testID = IconInput.testIds.ROOT,
  accessibilityLabel,
}: IconInputProps) {
  // `holdsField` takes away the role and the tab stop, not the press: `onPress` is still passed
  // on.
  const isButton = onPress !== undefined && !holdsField;

  // An accessible row is a single element to screen readers, which would hide the field inside it;
  // hence false with `holdsField`.
  return (
    <Pressable
      onPress={onPress}
      style={[styles.row, style]}
      accessible={!holdsField}
      tabIndex={isButton ? 0 : -1}
      accessibilityRole={isButton ? 'button' : undefined}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
    >
      {showIcon && (
        <Icon
          name={iconName}
          color={palette.tessal.tokenColorSystemLinkBlue}
          testID={IconInput.testIds.ICON}
        />
      )}
      {children}
    </Pressable>
  );
}

IconInput.testIds = createTestIds('icon-input', { ICON: 'icon' });

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1.5),
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(1.75),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
}));
