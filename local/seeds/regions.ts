/*
 * Turns a compact table of postcode areas into the region and area documents. plantRegions takes
 * one region at a time, parseArea reads each of its lines, and expand unfolds the district ranges.
 * Every area is stored twice, once inside its region and once on its own, so it can be read either
 * way. The text layout of the table is therefore a format that the parsing depends on.
 */
import { PROJECTS } from '../addresses';
import type { FirestoreStore } from '../firestore/store';

/**
 * The postcode areas of the United Kingdom, a line each: code, name and districts. An area that
 * crosses a border stands in the region of its post town. Districts without streets are left out.
 */
const REGIONS = {
  'East Midlands': `
    DE Derby: 1 3-7 11-15 21-24 45 55 56 65 72-75
    LE Leicester: 1-19 65 67
    LN Lincoln: 1-13
    NG Nottingham: 1-25 31-34
    NN Northampton: 1-18 29`,
  'East of England': `
    AL St Albans: 1-10
    CB Cambridge: 1-11 21-25
    CM Chelmsford: 0-9 11-24 77
    CO Colchester: 1-16
    IP Ipswich: 1-33
    LU Luton: 1-7
    NR Norwich: 1-35
    PE Peterborough: 1-16 19-38
    SG Stevenage: 1-19
    SS Southend-on-Sea: 0-9 11-17
    WD Watford: 3-7 17-19 23-25`,
  London: `
    BR Bromley: 1-8
    CR Croydon: 0 2-8
    DA Dartford: 1-18
    E East London: 1 1W 2-18 20
    EC East Central London: 1A 1M 1N 1R 1V 1Y 2A 2M 2N 2R 2V 2Y 3A 3M 3N 3R 3V 4A 4M 4N 4R 4V 4Y
    EN Enfield: 1-11
    HA Harrow: 0-9
    IG Ilford: 1-11
    KT Kingston upon Thames: 1-24
    N North London: 1 1C 2-22
    NW North West London: 1-11
    RM Romford: 1-20
    SE South East London: 1-28
    SM Sutton: 1-7
    SW South West London: 1A 1E 1H 1P 1V 1W 1X 1Y 2-20
    TW Twickenham: 1-20
    UB Southall: 1-11
    W West London: 1B 1C 1D 1F 1G 1H 1J 1K 1S 1T 1U 1W 2-14
    WC West Central London: 1A 1B 1E 1H 1N 1R 1V 1X 2A 2B 2E 2H 2N 2R`,
  'North East': `
    DH Durham: 1-9
    DL Darlington: 1-17
    NE Newcastle upon Tyne: 1-13 15-49 61-71
    SR Sunderland: 1-8
    TS Teesside: 1-29`,
  'North West': `
    BB Blackburn: 1-12 18
    BL Bolton: 0-9
    CA Carlisle: 1-28
    CH Chester: 1-8 41-49 60-66
    CW Crewe: 1-12
    FY Blackpool: 1-8
    L Liverpool: 1-40
    LA Lancaster: 1-23
    M Manchester: 1-9 11-35 38 40 41 43-46 50
    OL Oldham: 1-16
    PR Preston: 1-9 25 26
    SK Stockport: 1-17 22 23
    WA Warrington: 1-16
    WN Wigan: 1-8`,
  'Northern Ireland': `
    BT Belfast: 1-49 51-57 60-71 74-82 92-94`,
  Scotland: `
    AB Aberdeen: 10-16 21-25 30-39 41-45 51-56
    DD Dundee: 1-11
    DG Dumfries: 1-14 16
    EH Edinburgh: 1-49 51-55
    FK Falkirk: 1-21
    G Glasgow: 1-5 11-15 20-23 31-34 40-46 51-53 60-69 71-78 81-84
    HS Outer Hebrides: 1-9
    IV Inverness: 1-28 30-32 36 40-49 51-56 63
    KA Kilmarnock: 1-30
    KW Kirkwall: 1-3 5-17
    KY Kirkcaldy: 1-16
    ML Motherwell: 1-12
    PA Paisley: 1-38 41-49 60-78 80
    PH Perth: 1-26 30-44 49 50
    TD Galashiels: 1-15
    ZE Lerwick: 1-3`,
  'South East': `
    BN Brighton: 1-3 5-18 20-27 41-45
    CT Canterbury: 1-21
    GU Guildford: 1-12 14-35 46 47 51 52
    HP Hemel Hempstead: 1-23 27
    ME Medway: 1-20
    MK Milton Keynes: 1-19 40-46
    OX Oxford: 1-5 7 9-18 20 25-29 33 39 44 49
    PO Portsmouth: 1-22 30-41
    RG Reading: 1 2 4-10 12 14 17-31 40-42 45
    RH Redhill: 1-20
    SL Slough: 0-9
    SO Southampton: 14-24 30-32 40-43 45 50-53
    TN Tonbridge: 1-40`,
  'South West': `
    BA Bath: 1-16 20-22
    BH Bournemouth: 1-25 31
    BS Bristol: 1-11 13-16 20-32 34-37 39-41 48 49
    DT Dorchester: 1-11
    EX Exeter: 1-24 31-39
    GL Gloucester: 1-20 50-56
    PL Plymouth: 1-35
    SN Swindon: 1-16 25 26
    SP Salisbury: 1-11
    TA Taunton: 1-24
    TQ Torquay: 1-14
    TR Truro: 1-27`,
  Wales: `
    CF Cardiff: 3 5 10 11 14 15 23 24 31-48 61-64 71 72 81-83
    LD Llandrindod Wells: 1-8
    LL Llandudno: 11-49 51-78
    NP Newport: 4 7 8 10-13 15 16 18-20 22-26 44
    SA Swansea: 1-20 31-48 61-73`,
  'West Midlands': `
    B Birmingham: 1-21 23-38 40 42-50 60-80 90-98
    CV Coventry: 1-13 21-23 31-37 47
    DY Dudley: 1-14
    HR Hereford: 1-9
    ST Stoke-on-Trent: 1-21
    SY Shrewsbury: 1-25
    TF Telford: 1-13
    WR Worcester: 1-15
    WS Walsall: 1-15
    WV Wolverhampton: 1-16`,
  'Yorkshire and the Humber': `
    BD Bradford: 1-24
    DN Doncaster: 1-12 14-22 31-41
    HD Huddersfield: 1-9
    HG Harrogate: 1-5
    HU Hull: 1-20
    HX Halifax: 1-7
    LS Leeds: 1-29
    S Sheffield: 1-14 17 18 20 21 25 26 32 33 35 36 40-45 60-66 70-75 80 81
    WF Wakefield: 1-17
    YO York: 1 7 8 10-19 21-26 30-32 41-43 51 60-62`,
};

/** "3-5" gives 3, 4 and 5. */
function expand(range: string) {
  // A single entry is returned as it stands, which keeps London codes such as 1W. Those can't be
  // written as a range: both ends are turned into numbers, and letters would give no districts at
  // all.
  if (!range.includes('-')) return [range];
  const [first = 0, last = 0] = range.split('-').map(Number);
  // Both ends belong to the range, hence the + 1: for 11-15 the length is 5, giving 11 to 15. The
  // results are strings, like the single entries.
  return Array.from({ length: last - first + 1 }, (_, index) => String(first + index));
}

function parseArea(region: string, line: string) {
  // The pattern isn't tied to the start of the line, so it skips the indentation of the table. The
  // name may hold spaces and hyphens, as in Stoke-on-Trent, and ends at the colon and space. A
  // line has to have all three parts to be read.
  const [, postcodeArea, postcodeAreaName, ranges = ''] = /(\w+) (.+): (.+)/.exec(line) ?? [];
  // Entries are parted by exactly one space, as a second one would produce an empty district. The
  // sort order counts districts after the ranges are unfolded, in the order written: for DE, 1
  // gets 1, 3 gets 2 and 11 gets 7. This lets 1W stand between 1 and 2 in East London.
  const postcodeDistricts = ranges
    .split(' ')
    .flatMap(expand)
    .map((number, index) => ({
      postcodeDistrict: `${postcodeArea}${number}`,
      postcodeArea,
      sortOrder: index + 1,
    }));
  return { region, postcodeArea, postcodeAreaName, postcodeDistricts };
}

export function plantRegions(store: FirestoreStore) {
  for (const [regionName, lines] of Object.entries(REGIONS)) {
    // The id is the name in lower case with hyphens, so East of England becomes east-of-england.
    // Renaming a region moves its document.
    const region = regionName.toLowerCase().replaceAll(' ', '-');
    // Trimming removes the line break after the opening backtick, which would otherwise yield an
    // empty first line.
    const postcodeAreas = lines
      .trim()
      .split('\n')
      .map(line => parseArea(region, line));
    store.write(PROJECTS.main, `regions/${region}`, { region, regionName, postcodeAreas });
    for (const area of postcodeAreas) {
      // The area code alone is the document id, so a code may stand in only one region; a second
      // one would be written to the same path.
      store.write(PROJECTS.main, `postcodeAreas/${area.postcodeArea}`, area);
    }
  }
}
