import { type GeographyRequest, GeographyTypeApiEnum } from '@/api';
import {
  type CampaignGeography,
  GeographyTypeDatabaseEnum,
  type PostcodeArea,
  type Region,
} from '@/schemas';

/** By area code. */
export type PostcodeAreaLookup = Record<string, PostcodeArea | undefined>;

export interface WorkAreaReducerState {
  /** In the order of selection. */
  selectedDistricts: Record<string, true>;
  /** The same districts by area. A list keeps its identity until its own area changes. */
  sortedWorkAreas: Record<string, string[]>;
  /** Whole areas of a stored campaign that the library lacks. They are sent back as they came. */
  unlistedAreas: string[];
}

export const NO_WORK_AREAS: WorkAreaReducerState = {
  selectedDistricts: {},
  sortedWorkAreas: {},
  unlistedAreas: [],
};

export type WorkAreaAction =
  /** Also takes the code of a whole area that the library lacks. */
  | { type: 'TOGGLE_DISTRICT'; postcodeDistrict: string }
  | { type: 'SELECT_ALL_POSTCODE_AREA' | 'DESELECT_ALL_POSTCODE_AREA'; area: PostcodeArea }
  | { type: 'SELECT_ALL_REGION' | 'DESELECT_ALL_REGION'; regionData: Region };

/** "AB10" gives "AB", "W1A" gives "W". */
const getAlphabeticalAreaCode = (code: string) => code.slice(0, /^.\d/.test(code) ? 1 : 2);

export const districtsOf = (area: PostcodeArea) =>
  area.postcodeDistricts.map(({ postcodeDistrict }) => postcodeDistrict);

export const isAreaSelected = (area: PostcodeArea, selected: string[] = []) =>
  districtsOf(area).every(code => selected.includes(code));

/** Replaces the selected districts of one area. Without a list, the area is removed. */
function withArea(
  selection: WorkAreaReducerState,
  areaCode: string,
  districts?: string[],
): WorkAreaReducerState {
  const selectedDistricts = { ...selection.selectedDistricts };
  const sortedWorkAreas = { ...selection.sortedWorkAreas };

  for (const code of sortedWorkAreas[areaCode] ?? []) {
    if (!districts?.includes(code)) delete selectedDistricts[code];
  }
  for (const code of districts ?? []) selectedDistricts[code] = true;
  if (districts) sortedWorkAreas[areaCode] = districts;
  else delete sortedWorkAreas[areaCode];

  return { ...selection, selectedDistricts, sortedWorkAreas };
}

const selectArea = (selection: WorkAreaReducerState, area: PostcodeArea) =>
  withArea(selection, area.postcodeArea, districtsOf(area));

const deselectArea = (selection: WorkAreaReducerState, area: PostcodeArea) =>
  withArea(selection, area.postcodeArea);

/** A whole area is named by letters alone. */
const isDistrict = (code: string) => /\d/.test(code);

const toggled = (codes: string[], code: string) =>
  codes.includes(code) ? codes.filter(other => other !== code) : [...codes, code];

function toggleCode(selection: WorkAreaReducerState, code: string): WorkAreaReducerState {
  if (!isDistrict(code)) {
    return { ...selection, unlistedAreas: toggled(selection.unlistedAreas, code) };
  }
  const areaCode = getAlphabeticalAreaCode(code);
  const districts = toggled(selection.sortedWorkAreas[areaCode] ?? [], code);
  return withArea(selection, areaCode, districts.length ? districts : undefined);
}

/** All that is selected: districts, and whole areas that the library lacks. */
export const codesOf = ({ selectedDistricts, unlistedAreas }: WorkAreaReducerState) => [
  ...Object.keys(selectedDistricts),
  ...unlistedAreas,
];

export function toWorkAreas(codes: string[]): WorkAreaReducerState {
  const districts = codes.filter(isDistrict);
  const sortedWorkAreas: Record<string, string[]> = {};
  for (const code of districts) {
    const areaCode = getAlphabeticalAreaCode(code);
    sortedWorkAreas[areaCode] = [...(sortedWorkAreas[areaCode] ?? []), code];
  }
  return {
    selectedDistricts: Object.fromEntries(districts.map(code => [code, true])),
    sortedWorkAreas,
    unlistedAreas: codes.filter(code => !isDistrict(code)),
  };
}

export function workAreaReducer(selection: WorkAreaReducerState, action: WorkAreaAction) {
  switch (action.type) {
    case 'TOGGLE_DISTRICT':
      return toggleCode(selection, action.postcodeDistrict);
    case 'SELECT_ALL_POSTCODE_AREA':
      return action.area.postcodeDistricts.length ? selectArea(selection, action.area) : selection;
    case 'DESELECT_ALL_POSTCODE_AREA':
      return action.area.postcodeDistricts.length
        ? deselectArea(selection, action.area)
        : selection;
    case 'SELECT_ALL_REGION':
      return action.regionData.postcodeAreas.reduce(selectArea, selection);
    case 'DESELECT_ALL_REGION':
      return action.regionData.postcodeAreas.reduce(deselectArea, selection);
  }
}

export function transformGeographiesDatabaseTypeToWorkAreaReducerState(
  geographies: CampaignGeography[],
  lookup: PostcodeAreaLookup,
) {
  return geographies.reduce((selection, { type, value }) => {
    if (!value || !type) return selection;
    if (type === GeographyTypeDatabaseEnum.PostcodeDistrict) {
      return selection.selectedDistricts[value] ? selection : toggleCode(selection, value);
    }
    const area = lookup[value];
    if (area) return selectArea(selection, area);
    return selection.unlistedAreas.includes(value) ? selection : toggleCode(selection, value);
  }, NO_WORK_AREAS);
}

/** An area is sent as one entry if exactly its districts are selected. */
export function transformWorkAreaReducerStateToGeographiesApiType(
  { sortedWorkAreas, unlistedAreas }: WorkAreaReducerState,
  lookup: PostcodeAreaLookup,
): GeographyRequest[] {
  const wholeArea = (value: string) => ({ type: GeographyTypeApiEnum.PostcodeArea, value });
  const district = (value: string) => ({ type: GeographyTypeApiEnum.PostcodeDistrict, value });

  const selected = Object.entries(sortedWorkAreas).flatMap(([areaCode, districts]) => {
    const area = lookup[areaCode];
    const isWhole =
      area?.postcodeDistricts.length === districts.length && isAreaSelected(area, districts);
    return isWhole ? [wholeArea(areaCode)] : districts.map(district);
  });
  return [...selected, ...unlistedAreas.map(wholeArea)];
}

/** The summary: the selected codes by area, both in the order of selection. */
export function transformSelectedDistrictsToWorkAreas(selection: WorkAreaReducerState) {
  const groups = new Map<string, string[]>();
  for (const code of codesOf(selection)) {
    const name = /[a-z]+/i.exec(code)?.[0];
    if (name) groups.set(name, [...(groups.get(name) ?? []), code]);
  }
  return [...groups].map(([name, values]) => ({ name, values }));
}

/** The order of the areas doesn't count. */
export function areWorkAreasEqual(a: WorkAreaReducerState, b: WorkAreaReducerState) {
  const areaCodes = Object.keys({ ...a.sortedWorkAreas, ...b.sortedWorkAreas });
  return (
    a.unlistedAreas.join() === b.unlistedAreas.join() &&
    areaCodes.every(code => a.sortedWorkAreas[code]?.join() === b.sortedWorkAreas[code]?.join())
  );
}
