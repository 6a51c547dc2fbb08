import { CheckboxItem, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { FlatList, View } from 'react-native';
import type { SubCategory } from '@/schemas';
import { EVENT_TYPE } from '@/services/telemetry';
import { BottomStickyButton, useRoomForButton } from '../parts/BottomStickyButton';
import { layout } from '../parts/layout';
import { logClick } from '../parts/logClick';
import { areAllTypesSelected, type SubCategoriesAction } from '../rules/typesOfWork';
import { CAMPAIGN_DETAILS } from '../texts';
import { SelectAllLink } from './controls';

const { SELECTED, ACCREDITATION_NEEDED } = CAMPAIGN_DETAILS.TYPES_OF_WORK;

const TEST_IDS = createTestIds('campaign-details-types-of-work', {
  HEADER: 'header',
  TOGGLE: 'toggle-subcategories',
  TOGGLE_TEXT: 'toggle-subcategories-text',
  COUNTER: 'selected-subcategories',
});

interface TypesOfWorkProps {
  isEditMode: boolean;
  /** The main category's own entry and its types of work. */
  subCategories: SubCategory[];
  selectedSubcategories: number[];
  isPrimaryCategorySearchable: boolean;
  changeTypesOfWork: (action: SubCategoriesAction) => void;
  setIsSearchable: (isSearchable: boolean) => void;
  navigateToNextPage: () => void;
}

export function TypesOfWork({
  isEditMode,
  subCategories,
  selectedSubcategories: selected,
  isPrimaryCategorySearchable: isSearchable,
  changeTypesOfWork,
  setIsSearchable,
  navigateToNextPage,
}: TypesOfWorkProps) {
  const roomForButton = useRoomForButton();
  const rows = [...subCategories].sort(
    (a, b) => Number(b.primary) - Number(a.primary) || a.name.localeCompare(b.name),
  );
  const isEverythingSelected = isSearchable && areAllTypesSelected(subCategories, selected);

  const toggleAll = () => {
    setIsSearchable(!isEverythingSelected);
    changeTypesOfWork(
      isEverythingSelected
        ? { type: 'CLEAR_SELECTED_SUBCATEGORIES' }
        : { type: 'SELECT_ALL_SUBCATEGORIES', subCategories },
    );
  };

  const toggle = ({ primary, webCatId: id }: SubCategory) => {
    if (primary) setIsSearchable(!isSearchable);
    else changeTypesOfWork({ type: 'TOGGLE_SUBCATEGORY', id });
  };

  const goOn = () => {
    logClick(EVENT_TYPE.CAMPAIGN_TYPES_OF_WORK_PAGE_CONTINUE, {
      isEditMode,
      selectedTypesOfWorkCount: selected.length + 1,
    });
    navigateToNextPage();
  };

  return (
    <>
      <View style={[layout.column, layout.row, styles.header]} testID={TEST_IDS.HEADER}>
        <SelectAllLink
          areAllSelected={isEverythingSelected}
          onPress={toggleAll}
          testID={TEST_IDS.TOGGLE}
          textTestID={TEST_IDS.TOGGLE_TEXT}
        />
        <Typography use="bodySMRegular" testID={TEST_IDS.COUNTER}>
          <Typography use="bodySMBold" style={layout.linkBlue}>
            {selected.length + Number(isSearchable)}
          </Typography>
          {SELECTED}
        </Typography>
      </View>
      <FlatList
        data={rows}
        keyExtractor={({ webCatId }) => String(webCatId)}
        renderItem={({ item }) => (
          <View style={styles.box}>
            <CheckboxItem
              label={item.name}
              textVariant="bodyMedium"
              isChecked={item.primary ? isSearchable : selected.includes(item.webCatId)}
              onPress={() => toggle(item)}
              warningText={item.accreditationsNeeded.length ? ACCREDITATION_NEEDED : undefined}
              warningTextStyles={styles.warning}
              style={styles.row}
            />
          </View>
        )}
        contentContainerStyle={[layout.column, roomForButton]}
        testID={TEST_IDS.ROOT}
      />
      <BottomStickyButton isButtonVisible={selected.length > 0} handleOnPress={goOn} />
    </>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  header: { paddingVertical: spacing(1) },
  box: {
    marginTop: spacing(1),
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: spacing(0.5),
    borderColor: tessal.tokenColorLightGrey,
  },
  // The tint of a ticked row would end above the warning.
  row: { padding: spacing(2), backgroundColor: 'transparent' },
  warning: {
    // The warning lies over the row, which must get the presses.
    pointerEvents: 'none',
    marginTop: -spacing(1.5),
    marginBottom: spacing(1.5),
    marginLeft: spacing(5),
    marginRight: spacing(2),
    color: tessal.tokenColorBlueGrey,
  },
}));
