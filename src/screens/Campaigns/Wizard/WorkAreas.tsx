import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { memo, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { counted } from '@/components';
import type { PostcodeArea, Region } from '@/schemas';
import { EVENT_TYPE } from '@/services/telemetry';
import { BottomStickyButton, useRoomForButton } from '../parts/BottomStickyButton';
import { layout } from '../parts/layout';
import { logClick } from '../parts/logClick';
import {
  codesOf,
  districtsOf,
  isAreaSelected,
  type WorkAreaAction,
  type WorkAreaReducerState,
} from '../rules/workAreas';
import { CheckboxPillGroup, ListDropDown, SelectAllLink } from './controls';

const HEADER_IDS = createTestIds('details-header', {
  COUNTER: 'counter',
  TOGGLE_SELECT: 'toggle-select',
  TOGGLE_TEXT: 'toggle-text',
});

type Change = (action: WorkAreaAction) => void;

interface WorkAreasProps {
  isEditMode: boolean;
  regions: Region[];
  selection: WorkAreaReducerState;
  changeWorkAreas: Change;
  navigateToNextPage: () => void;
}

/** Regions, their postcode areas and those areas' districts. Only open sections draw their content. */
export function WorkAreas({
  isEditMode,
  regions,
  selection,
  changeWorkAreas,
  navigateToNextPage,
}: WorkAreasProps) {
  const roomForButton = useRoomForButton();
  const districtCount = Object.keys(selection.selectedDistricts).length;
  const selectedCodes = codesOf(selection);
  const [unlistedCodes] = useState(() => {
    const listed = new Set(regions.flatMap(region => region.postcodeAreas).flatMap(districtsOf));
    return selectedCodes.filter(code => !listed.has(code));
  });

  const goOn = () => {
    logClick(EVENT_TYPE.CAMPAIGN_WORK_AREAS_PAGE_CONTINUE, {
      isEditMode,
      selectedDistrictsCount: districtCount + 1,
    });
    navigateToNextPage();
  };

  return (
    <>
      <ScrollView
        contentContainerStyle={[layout.column, roomForButton, styles.regions]}
        testID="campaign-details-work-areas"
      >
        {regions.map(region => (
          <RegionItem
            key={region.region}
            region={region}
            selectedByArea={selection.sortedWorkAreas}
            change={changeWorkAreas}
          />
        ))}
        {/* What a stored campaign has and the library lacks can still be taken off. */}
        {unlistedCodes.length > 0 && (
          <CheckboxPillGroup
            names={unlistedCodes}
            activeNames={selectedCodes}
            singlePillOnPress={code =>
              changeWorkAreas({ type: 'TOGGLE_DISTRICT', postcodeDistrict: code })
            }
          />
        )}
      </ScrollView>
      <BottomStickyButton isButtonVisible={selectedCodes.length > 0} handleOnPress={goOn} />
    </>
  );
}

interface RegionItemProps {
  region: Region;
  selectedByArea: WorkAreaReducerState['sortedWorkAreas'];
  change: Change;
}

/** A tick draws only its own region again. */
const isRegionUnchanged = (before: RegionItemProps, after: RegionItemProps) =>
  before.region === after.region &&
  before.change === after.change &&
  after.region.postcodeAreas.every(
    ({ postcodeArea: code }) => before.selectedByArea[code] === after.selectedByArea[code],
  );

const RegionItem = memo(function RegionItem({ region, selectedByArea, change }: RegionItemProps) {
  const areas = region.postcodeAreas;
  const areAllSelected = areas.every(area =>
    isAreaSelected(area, selectedByArea[area.postcodeArea]),
  );
  const type = areAllSelected ? 'DESELECT_ALL_REGION' : 'SELECT_ALL_REGION';

  return (
    <ListDropDown isBoxed listName={region.regionName} count={areas.length}>
      <View style={styles.areas}>
        <DetailsHeader
          counter={counted(areas.length, 'area')}
          areAllSelected={areAllSelected}
          onPress={() => change({ type, regionData: region })}
        />
        {areas.map(area => (
          <PostcodeAreaItem
            key={area.postcodeArea}
            area={area}
            selected={selectedByArea[area.postcodeArea]}
            change={change}
          />
        ))}
      </View>
    </ListDropDown>
  );
}, isRegionUnchanged);

interface PostcodeAreaItemProps {
  area: PostcodeArea;
  selected?: string[];
  change: Change;
}

const PostcodeAreaItem = memo(function PostcodeAreaItem({
  area,
  selected,
  change,
}: PostcodeAreaItemProps) {
  const districts = [...area.postcodeDistricts]
    .sort((a, b) => (a.sortOrder ?? 0) - (b.sortOrder ?? 0))
    .map(({ postcodeDistrict }) => postcodeDistrict);
  const areAllSelected = isAreaSelected(area, selected);
  const type = areAllSelected ? 'DESELECT_ALL_POSTCODE_AREA' : 'SELECT_ALL_POSTCODE_AREA';

  return (
    <ListDropDown
      listName={area.postcodeArea}
      additionalTitleText={area.postcodeAreaName}
      count={districts.length}
    >
      <DetailsHeader
        counter={counted(districts.length, 'district')}
        areAllSelected={areAllSelected}
        onPress={() => change({ type, area })}
      />
      <CheckboxPillGroup
        names={districts}
        activeNames={selected}
        singlePillOnPress={code => change({ type: 'TOGGLE_DISTRICT', postcodeDistrict: code })}
      />
    </ListDropDown>
  );
});

interface DetailsHeaderProps {
  counter: string;
  areAllSelected: boolean;
  onPress: () => void;
}

const DetailsHeader = ({ counter, ...link }: DetailsHeaderProps) => (
  <View style={[layout.row, styles.header]} testID={HEADER_IDS.ROOT}>
    <Typography use="bodySMRegular" style={layout.blueGrey} testID={HEADER_IDS.COUNTER}>
      {counter}
    </Typography>
    <SelectAllLink
      {...link}
      testID={HEADER_IDS.TOGGLE_SELECT}
      textTestID={HEADER_IDS.TOGGLE_TEXT}
    />
  </View>
);

const styles = createTessalStyles(({ spacing }) => ({
  regions: { gap: spacing(1) },
  areas: { paddingTop: spacing(1.5), paddingHorizontal: spacing(2) },
  header: { paddingBottom: spacing(1.5) },
}));
