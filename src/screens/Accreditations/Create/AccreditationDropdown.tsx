/*
 * Lets the user pick one accreditation from a searchable list. The typed text goes through the
 * library search, whose results become the options, each with its entry and a label marked for
 * bold. A choice closes the sheet, goes to the parent and resets the search. The selected value
 * belongs to the parent; this component holds just the search text and whether the list is open.
 */
import {
  Dropdown,
  DropdownSearch,
  Icon,
  type TokenComponents,
  TokenisedText,
  Typography,
  useDropdownSearchState,
} from '@bwk/kit';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { useCallback, useMemo, useState } from 'react';
import { Keyboard, Pressable } from 'react-native';
import { IS_WEB } from '@/config';
import type { Accreditation } from '@/schemas';
import { AccreditationLogo } from '../parts/AccreditationLogo';
import { createLibrarySearch, type SearchResult } from './librarySearch';

/**
 * Kept outside the component so that each render passes the same array.
 */
const SNAP_POINTS = ['100%'];

/**
 * The parent may decline a choice by leaving value as it was, and the trigger then goes on showing
 * the old name. The accreditations array should keep its identity between renders, because a new
 * one rebuilds the search index.
 */
interface AccreditationDropdownProps {
  accreditations: Accreditation[];
  value?: Accreditation;
  onChange: (entry: Accreditation) => void;
}

export function AccreditationDropdown({
  accreditations,
  value,
  onChange,
}: AccreditationDropdownProps) {
  const [isPresented, setIsPresented] = useState(false);
  const [text, setText, latestText] = useDropdownSearchState();
  // Kept, so that the library isn't indexed anew at every key.
  const search = useMemo(() => createLibrarySearch(accreditations), [accreditations]);

  // To the sheet a new function is a new component: the search field would lose its focus.
  const renderHeader = useCallback(
    () => <DropdownSearch autoFocus onChange={setText} inputSearchRef={latestText} />,
    [setText, latestText],
  );

  function choose({ entry }: SearchResult) {
    Keyboard.dismiss();
    setIsPresented(false);
    onChange(entry);
    // With empty text the search returns all entries still offered, so the list isn't left
    // narrowed to the last search.
    setText('');
  }

  return (
    <Dropdown
      options={search(text)}
      keyGetter={({ entry }) => `${entry.accreditationId}`}
      onChange={choose}
      presented={isPresented}
      onChangePresented={setIsPresented}
      snapPoints={SNAP_POINTS}
      renderHeader={renderHeader}
      renderItem={({ item }) => <AccreditationDropdownItem result={item} onChange={choose} />}
      renderTrigger={() => (
        <Pressable
          role="button"
          aria-expanded={isPresented}
          onPress={() => setIsPresented(true)}
          style={styles.trigger}
          testID="accreditations-dropdown-trigger"
        >
          <Typography use="bodyRegular" isMuted={!value} numberOfLines={1} style={styles.label}>
            {value?.name ?? 'Select accreditation'}
          </Typography>
          {IS_WEB && (
            <Icon name="chevron-down" size={20} color={palette.tessal.tokenColorBlueGrey} />
          )}
        </Pressable>
      )}
    />
  );
}

const itemIds = createTestIds('accreditation-dropdown-item', { LOGO: 'logo', LABEL: 'label' });

/**
 * Draws the marked labels from the library search: a label such as "**Fire** safety" gets a
 * semi-bold "Fire" inside the regular container. The passed props are spread last, so they win
 * over the defaults set here.
 */
const labelComponents: TokenComponents = {
  container: props => (
    <Typography
      use="bodyRegular"
      numberOfLines={1}
      style={styles.label}
      testID={itemIds.LABEL}
      {...props}
    />
  ),
  bold: props => <Typography use="bodySemiBold" {...props} />,
};

interface AccreditationDropdownItemProps {
  result: SearchResult;
  onChange: (result: SearchResult) => void;
}

/**
 * The spoken label is the plain name, because result.label can hold the asterisks that mark a
 * match. The row hands back the whole result, which choose unpacks.
 */
function AccreditationDropdownItem({ result, onChange }: AccreditationDropdownItemProps) {
  return (
    <Pressable
      role="button"
      aria-label={result.entry.name}
      onPress={() => onChange(result)}
      style={({ pressed }) => [styles.item, pressed && styles.pressed]}
      testID={itemIds.ROOT}
    >
      <AccreditationLogo fileName={result.entry.logoFilename} size={40} testID={itemIds.LOGO} />
      <TokenisedText value={result.label} components={labelComponents} />
    </Pressable>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  trigger: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: spacing(7),
    paddingHorizontal: spacing(2),
    borderWidth: 1,
    borderRadius: spacing(0.5),
    borderColor: tessal.tokenColorLightGrey,
  },
  label: { flex: 1 },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1.5),
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1),
  },
  pressed: { backgroundColor: tessal.tokenColorBlueEight },
}));
