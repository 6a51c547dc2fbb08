import { Icon, Typography } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles, tessal } from '@bwk/style';
import { type ComponentProps, memo } from 'react';
import { View } from 'react-native';
import { ExpandingDropdown } from '@/components';
import { layout } from '../parts/layout';
import { CAMPAIGN_DETAILS } from '../texts';

const { SELECT_ALL, DESELECT_ALL } = CAMPAIGN_DETAILS.TYPES_OF_WORK;

interface SelectAllLinkProps {
  areAllSelected: boolean;
  onPress: () => void;
  testID: string;
  textTestID: string;
}

export const SelectAllLink = ({
  areAllSelected,
  onPress,
  testID,
  textTestID,
}: SelectAllLinkProps) => (
  <Pressable role="button" hitSlop={10} onPress={onPress} testID={testID}>
    <Typography use="bodySMSemiBold" style={layout.linkBlue} testID={textTestID}>
      {areAllSelected ? DESELECT_ALL : SELECT_ALL}
    </Typography>
  </Pressable>
);

interface ListDropDownProps
  extends Pick<
    ComponentProps<typeof ExpandingDropdown>,
    'additionalTitleText' | 'ctaName' | 'ctaOnPress' | 'testID' | 'children'
  > {
  listName: string;
  count: number;
  /** A box that is raised while open. Otherwise a rule above it sets it apart. */
  isBoxed?: boolean;
}

/** A section with a counter, closed at first. */
export const ListDropDown = ({ listName, count, isBoxed, ...rest }: ListDropDownProps) => (
  <ExpandingDropdown
    collapsedText={listName}
    counter={count}
    titleTypographyVariant="bodySemiBold"
    alignChevronRight
    revertColorsInExpandedState={isBoxed}
    containerWrapperStyle={isBoxed ? styles.box : styles.ruled}
    containerWrapperStyleExpanded={isBoxed && styles.raised}
    containerStyleOverwrite={styles.header}
    onPressStyleOverwrite={[styles.titleRow, isBoxed && styles.boxedTitleRow]}
    {...rest}
  />
);

interface CheckboxPillGroupProps {
  names: string[];
  /** Makes the pills checkboxes. Without a handler they only show what has been chosen. */
  singlePillOnPress?: (name: string) => void;
  activeNames?: string[];
}

export const CheckboxPillGroup = ({
  names,
  singlePillOnPress,
  activeNames = [],
}: CheckboxPillGroupProps) => (
  <View style={styles.pills} testID="checkbox-pill-group">
    {names.map((name, index) =>
      singlePillOnPress ? (
        <CheckboxPill
          key={name}
          content={name}
          isActive={activeNames.includes(name)}
          onPress={singlePillOnPress}
        />
      ) : (
        <View key={index} style={[styles.pill, styles.displayPill]} testID="checkbox-pill">
          <Icon name="check-circle-fill" size={19} color={tessal.tokenColorSystemGreen} />
          <Typography use="labelSemiBold" style={styles.displayText}>
            {name}
          </Typography>
        </View>
      ),
    )}
  </View>
);

interface CheckboxPillProps {
  content: string;
  isActive: boolean;
  onPress: (content: string) => void;
}

// An area has up to 90 pills, and a tick changes one.
const CheckboxPill = memo(function CheckboxPill({ content, isActive, onPress }: CheckboxPillProps) {
  return (
    <Pressable
      role="checkbox"
      aria-checked={isActive}
      // Half the gap between pills: more would take presses that are meant for a neighbour.
      hitSlop={4}
      onPress={() => onPress(content)}
      style={[styles.pill, isActive ? styles.activePill : styles.idlePill]}
      testID="checkbox-pill"
    >
      <Typography use="bodySMSemiBold" style={layout.black} isInverse={isActive}>
        {content}
      </Typography>
    </Pressable>
  );
});

const styles = createTessalStyles(({ spacing }) => ({
  box: {
    borderWidth: 1,
    borderRadius: spacing(0.5),
    borderColor: tessal.tokenColorLightGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  raised: { boxShadow: `0 2px 8px ${tessal.tokenColorLightGrey}` },
  ruled: { borderTopWidth: 1, borderColor: tessal.tokenColorLighterGrey },
  header: { marginTop: 0 },
  titleRow: { flex: 1, minHeight: spacing(7) },
  boxedTitleRow: { paddingHorizontal: spacing(2) },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing(1), paddingBottom: spacing(2) },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 56,
    minHeight: 32,
    borderRadius: 16,
  },
  activePill: { backgroundColor: tessal.tokenColorPrimaryBlue },
  idlePill: { backgroundColor: tessal.tokenColorLighterGrey },
  displayPill: {
    minWidth: 80,
    maxWidth: '100%',
    gap: spacing(0.5),
    paddingLeft: spacing(1),
    paddingRight: spacing(1.5),
    borderWidth: 1,
    borderColor: tessal.tokenColorLightGrey,
  },
  displayText: { flexShrink: 1 },
}));
