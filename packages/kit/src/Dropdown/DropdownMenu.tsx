/*
 * Lists the options of a dropdown and marks the one whose key matches the current value. With
 * displayGetter it draws standard radio rows that report the choice and ask to close. Otherwise
 * renderItem draws each row and receives the same tools to do both itself. The menu holds no
 * state: the value and whether the sheet is open stay with the caller.
 */
import { createTessalStyles, createTestIds } from '@bwk/style';
import type { ReactNode } from 'react';
import { Pressable } from '../Pressable';
import { Typography } from '../Typography';
import { Radio } from './Radio';
import { DropdownFlatList, useDropdownInsets } from './toolkit';

export type DropdownRow<Option> = {
  item: Option;
  index: number;
  isSelected: boolean;
  onChange: (option: Option) => void;
  keyGetter: (option: Option) => string;
  /**
   * Asks the caller to close by calling onChangePresented with false.
   */
  dismissModal: () => void;
};

export type DropdownMenuProps<Option> = {
  options: readonly Option[];
  /**
   * Compared by key, so a copy of an option also counts as selected.
   */
  value?: Option | null;
  onChange: (option: Option) => void;
  onChangePresented: (isPresented: boolean) => void;
  /** A key that is unique among the options. */
  keyGetter: (option: Option) => string;
  /** The text of a standard row. */
  displayGetter?: (option: Option) => string;
  /** A row of the caller's own; it reports the choice and closes the sheet itself. */
  renderItem?: (row: DropdownRow<Option>) => ReactNode;
  scrollEnabled?: boolean;
};

const testIds = createTestIds('kernwell-native-dropdown-menu', { ITEM: 'item' });

export function DropdownMenu<Option>({
  options,
  value,
  onChange,
  onChangePresented,
  keyGetter,
  displayGetter,
  renderItem,
  scrollEnabled,
}: DropdownMenuProps<Option>) {
  const { bottom } = useDropdownInsets();
  // The types allow both to be missing, so this is caught at render instead of showing empty rows.
  if (!displayGetter && !renderItem) {
    throw new Error('At least one of displayGetter or renderItem must be defined.');
  }
  // Without a value this stays undefined, which equals no string key, so no row is selected.
  const selectedKey = value ? keyGetter(value) : undefined;
  const dismissModal = () => onChangePresented(false);

  const renderRow = ({ item, index }: { item: Option; index: number }) => {
    const key = keyGetter(item);
    const isSelected = key === selectedKey;
    // When both are given, displayGetter wins and renderItem is never called.
    if (!displayGetter) {
      return <>{renderItem?.({ item, index, isSelected, onChange, keyGetter, dismissModal })}</>;
    }
    return (
      <Pressable
        testID={`${testIds.ITEM}-${key}`}
        role="radio"
        aria-checked={isSelected}
        onPress={() => {
          // The choice is reported first, so the caller has it before it is asked to close.
          onChange(item);
          dismissModal();
        }}
        style={({ pressed }) => [styles.row, pressed && styles.rowPressed]}
      >
        <Typography useVariant="bodySemiBold" numberOfLines={1} style={styles.label}>
          {displayGetter(item)}
        </Typography>
        <Radio isChecked={isSelected} />
      </Pressable>
    );
  };

  // The options stay the same when the choice changes, so extraData tells the list to redraw its
  // rows. Handled taps reach a row even while the search keyboard is up. The bottom padding lets
  // the last row scroll clear of the inset.
  return (
    <DropdownFlatList
      testID={testIds.ROOT}
      data={options}
      extraData={selectedKey}
      keyExtractor={keyGetter}
      renderItem={renderRow}
      scrollEnabled={scrollEnabled}
      bounces
      keyboardDismissMode="interactive"
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      contentContainerStyle={{ paddingBottom: bottom }}
    />
  );
}

DropdownMenu.testIds = testIds;

const styles = createTessalStyles(({ palette, spacing }) => ({
  list: { flex: 1, minWidth: spacing(32) },
  row: {
    minHeight: spacing(5),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing(2),
  },
  rowPressed: { opacity: 0.4 },
  label: {
    flex: 1,
    marginRight: spacing(1),
    color: palette.tessal.tokenColorDarkGrey,
    lineHeight: spacing(3),
  },
}));
