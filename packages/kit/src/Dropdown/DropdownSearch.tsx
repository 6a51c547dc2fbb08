/*
 * Draws the header of a dropdown sheet: a search field and, outside browsers, an indicator bar
 * above it. The field is controlled by its own state, and each change goes first into that state
 * and then to `onChange`, so the caller can filter its rows without feeding the text back. `memo`
 * compares props shallowly, so `onChange` has to stay the same function between drawings for the
 * field to be left alone.
 */
import { createTessalStyles, palette } from '@bwk/style';
import { memo, type RefObject, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { IS_WEB } from '../constants';
import { DropdownSearchInput } from './toolkit';

type DropdownSearchProps = {
  onChange: (text: string) => void;
  autoFocus?: boolean;
  /** Holds the last search text, from which the field starts when the sheet opens again. */
  inputSearchRef?: RefObject<string>;
};

/**
 * A window 400 wide gets an indicator 32 wide.
 */
const INDICATOR_SHARE_OF_WINDOW = 0.08;

// The sheet redraws its header as it moves; the field and its keyboard stay out of that.
export const DropdownSearch = memo(function DropdownSearch({
  onChange,
  autoFocus,
  inputSearchRef,
}: DropdownSearchProps) {
  const { width } = useWindowDimensions();
  // Read at mount only: later changes of the reference don't reach the field, and nothing here
  // writes to it. Whoever owns the reference keeps it current.
  const [text, setText] = useState(() => inputSearchRef?.current ?? '');

  return (
    <View style={styles.header}>
      {!IS_WEB && <View style={[styles.indicator, { width: width * INDICATOR_SHARE_OF_WINDOW }]} />}
      <DropdownSearchInput
        aria-label="Search"
        placeholder="Search..."
        placeholderTextColor={palette.tessal.tokenColorBlueGrey}
        autoFocus={autoFocus}
        value={text}
        onChangeText={newText => {
          setText(newText);
          onChange(newText);
        }}
        style={styles.field}
      />
    </View>
  );
});

const styles = createTessalStyles(({ palette: { system, tessal }, spacing }) => ({
  header: { paddingHorizontal: spacing(2), paddingTop: spacing(1), paddingBottom: spacing(2) },
  indicator: {
    alignSelf: 'center',
    height: 5,
    marginBottom: spacing(2),
    borderRadius: 4,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  field: {
    padding: spacing(1.5),
    fontFamily: 'openSans_regular',
    fontWeight: '400',
    fontSize: 14,
    color: tessal.tokenColorDarkGrey,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: system.tokenLegacyColorSurfaceDisabled,
    outlineColor: tessal.tokenColorPrimaryBlue,
  },
}));
