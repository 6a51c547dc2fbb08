/*
 * Checks the work area rules from stored geographies, through the reducer, to what is sent,
 * summarised or compared. Each case starts from a state made by the real conversion of stored
 * codes, so that step is tested along with the rest.
 */
import { GeographyTypeDatabaseEnum, type PostcodeArea } from '@/schemas';
import {
  areWorkAreasEqual,
  transformGeographiesDatabaseTypeToWorkAreaReducerState as fromStored,
  transformSelectedDistrictsToWorkAreas as summarise,
  transformWorkAreaReducerStateToGeographiesApiType as toRequest,
  type WorkAreaAction,
  workAreaReducer,
} from './workAreas';

const area = (postcodeArea: string, ...numbers: string[]): PostcodeArea => ({
  postcodeArea,
  postcodeAreaName: '',
  postcodeDistricts: numbers.map(number => ({ postcodeDistrict: postcodeArea + number })),
});
/**
 * The cases also use AB99, B99, Y1 and ZZ, which this lookup lacks.
 */
const lookup = { AB: area('AB', '10', '11'), B: area('B', '1', '2'), W: area('W', '1A') };
const regionData = { region: 'r', regionName: '', postcodeAreas: [lookup.AB, lookup.B] };

const isDistrict = (code: string) => /\d/.test(code);
const stored = (...codes: string[]) =>
  fromStored(
    codes.map(value => ({
      value,
      type: GeographyTypeDatabaseEnum[isDistrict(value) ? 'PostcodeDistrict' : 'PostcodeArea'],
    })),
    lookup,
  );
const toggle = (postcodeDistrict: string): WorkAreaAction => ({
  type: 'TOGGLE_DISTRICT',
  postcodeDistrict,
});

// Each row holds its title, the stored codes, the actions and the codes expected in the request,
// in order. With AB10, AB and AB11 stored, AB selects both districts and AB11 is then skipped;
// toggling it again would remove it. ZZ is stored first but sent last, because unlisted areas
// follow the districts.
test.each<[string, string[], WorkAreaAction[], string[]]>([
  ['a full area goes whole', [], [toggle('AB11'), toggle('W1A'), toggle('AB10')], ['AB', 'W']],
  ['an area with a gap goes as districts', ['AB'], [toggle('AB10')], ['AB11']],
  ['equal counts are not enough', ['AB10', 'AB99'], [], ['AB10', 'AB99']],
  ['a district of a stored area counts once', ['AB10', 'AB', 'AB11'], [], ['AB']],
  ['what the library lacks is kept', ['ZZ', 'Y1'], [toggle('B1')], ['Y1', 'B1', 'ZZ']],
  ['a region adds its areas', ['B2'], [{ type: 'SELECT_ALL_REGION', regionData }], ['B', 'AB']],
  ['and takes them away', ['B2', 'W', 'AB'], [{ type: 'DESELECT_ALL_REGION', regionData }], ['W']],
])('%s', (_, codes, actions, sent) => {
  const selection = actions.reduce(workAreaReducer, stored(...codes));
  expect(toRequest(selection, lookup)).toEqual(
    sent.map(value => ({ value, type: isDistrict(value) ? 'PostcodeDistrict' : 'PostcodeArea' })),
  );
});

test('the summary follows the order of selection and shows nothing that would not be sent', () => {
  const actions: WorkAreaAction[] = [
    { type: 'SELECT_ALL_POSTCODE_AREA', area: lookup.AB },
    { type: 'DESELECT_ALL_POSTCODE_AREA', area: lookup.B },
  ];
  // AB11 keeps its place when its whole area is selected, and AB10 joins at the end. Deselecting B
  // drops its whole list, B99 included, although the library doesn't have that district.
  expect(summarise(actions.reduce(workAreaReducer, stored('W1A', 'AB11', 'B', 'B99')))).toEqual([
    { name: 'W', values: ['W1A'] },
    { name: 'AB', values: ['AB11', 'AB10'] },
  ]);
});

test('a change that is taken back is none', () => {
  const opening = stored('B1', 'W');
  // B1 is the only district of B, so the area's entry goes too. Toggling it back puts B after W,
  // an order that the comparison ignores.
  const changed = workAreaReducer(opening, toggle('B1'));
  expect(areWorkAreasEqual(opening, changed)).toBe(false);
  expect(areWorkAreasEqual(opening, workAreaReducer(changed, toggle('B1')))).toBe(true);
});
