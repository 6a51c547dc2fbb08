/*
 * Fills the jobs board with open jobs for two trades, and with each trade's standing and leads.
 * Rows of text become jobs through jobOf, plantJobs stores them and hands them back in row order,
 * and plantJobsBoard picks some by position to build leads that point at real job ids. plantTrade
 * then writes the trade and its leads. Dates are reckoned from the moment of planting, so the
 * board looks fresh on each run.
 */
import { addDays, addHours, endOfDay, startOfMonth, subDays, subHours, subMonths } from 'date-fns';
import { shortIdOf } from '../accounts';
import { PROJECTS } from '../addresses';
import type { Fields } from '../firestore/store';
import type { Local } from '../local';
import { STARTS } from './hartley/leadRows';
import { HARTLEY_ID } from './hartley/putter';

/**
 * Has to equal the id under which plantSeeds creates the roofing member, or the board's trade and
 * the member would no longer belong together.
 */
const BELL_ID = 112045;
/**
 * Ids run on from here: the 20 Bristol jobs take 8100000 to 8100019 and the 12 Cardiff jobs
 * 8100020 to 8100031. Numbers below it are used for past jobs.
 */
const FIRST_JOB = 8100000;

/**
 * Ids and names follow the library, where an id is the first of its block plus the position of the
 * name. New boiler is 120 + 3 = 123, so a change to the order there has to be repeated here.
 */
const CATEGORIES = {
  100: 'Plumber',
  105: 'Showers',
  121: 'Boiler repair',
  123: 'New boiler',
  124: 'Radiators',
  180: 'Roofer',
  181: 'Flat roofs',
  182: 'Guttering',
};

/** Category, start wish, and "title|homeowner|postcode|description". */
type JobRow = [categoryId: keyof typeof CATEGORIES, start: keyof typeof STARTS, words: string];

// biome-ignore format: one job a line
const BRISTOL: JobRow[] = [
  [121, 'URGENT', 'Boiler keeps cutting out|Helen Marsh|BS3 2LT|Our combi fires up, runs for five minutes and shows a fault code. We have a baby in the house and only one electric heater.'],
  [100, 'WITHIN_FEW_DAYS', 'Kitchen tap won’t stop dripping|Owen Pritchard|BS5 6QA|The mixer drips from the spout and now from the base too. Happy to have it replaced if that is cheaper in the long run.'],
  [105, 'WITHIN2_WEEKS', 'Replace an electric shower|Nadia Rahman|BS7 8PB|The old 8.5 kW unit only runs cold. I have bought the same model, so pipe and cable should line up.'],
  [124, 'WITHIN1_MONTH', 'Move a radiator for a new sofa|Colin Webb|BS9 3EN|A double radiator needs to go from the side wall to under the window, about two metres. Floorboards, no carpet yet.'],
  [123, 'WITHIN1_MONTH', 'Swap a back boiler for a combi|Margaret Doyle|BS4 3HD|Three-bedroom semi with a tank in the loft. I would like the airing cupboard back and a price for a ten-year warranty.'],
  [100, 'URGENT', 'Toilet leaking at the base|Jamal Carter|BS2 9UJ|A puddle appears after every flush. It is the only toilet in the flat.'],
  [100, 'FLEXIBLE', 'Fit an outside tap|Ruth Ellison|BS6 7AH|On the back wall, directly behind the kitchen sink. With an isolating valve for the winter, please.'],
  [121, 'WITHIN_FEW_DAYS', 'Pressure drops overnight|Stefan Nowak|BS5 9JR|I top the boiler up to 1.5 bar and by morning it is near zero. I can’t see a leak anywhere.'],
  [124, 'WITHIN1_WEEK', 'Radiators cold at the bottom|Alice Fenwick|BS8 2XN|Five of our nine radiators only get warm at the top. Bleeding made no difference. We were told they may need flushing.'],
  [105, 'FLEXIBLE', 'Shower pump is very noisy|Dev Kapoor|BS9 1PQ|It has started to grind and the flow pulses. The pump sits beside the cylinder and is about eight years old.'],
  [100, 'WITHIN1_WEEK', 'Plumb in a dishwasher|Fiona Baird|BS3 1QG|There is a gap and a socket beside the sink, but no feed or waste yet. It is being delivered on Thursday.'],
  [123, 'IN_PLANNING', 'New boiler for a loft conversion|Tariq Hussain|BS7 0BE|We are adding a bedroom and a shower room in the spring and doubt that the present boiler will cope.'],
  [100, 'WITHIN2_WEEKS', 'Stopcock has seized|Joan Whitaker|BS4 2RS|I can’t turn the water off at all. It is at the back of a corner cupboard.'],
  [121, 'WITHIN_FEW_DAYS', 'Heating works but no hot water|Luke Brennan|BS1 6WS|Taps only run warm when the heating is on. Rented flat; I am the landlord and the tenant is in after four.'],
  [124, 'FLEXIBLE', 'Fit a heated towel rail|Mei Chan|BS6 6NE|To replace a small bathroom radiator on a tiled wall. I have spare tiles.'],
  [105, 'WITHIN1_MONTH', 'Mixer shower over the bath|Peter Lacey|BS3 5PN|We only have taps now and would like a thermostatic shower with a glass screen.'],
  [100, 'WITHIN1_WEEK', 'Pipes bang when taps close|Sophie Allard|BS8 4UG|A loud knock from under the landing floor, worst when the washing machine stops filling.'],
  [100, 'IN_PLANNING', 'Replace the lead supply pipe|Graham Tull|BS5 0SZ|About six metres from the pavement to the kitchen of a Victorian terrace. Looking for a rough cost first.'],
  [124, 'WITHIN2_WEEKS', 'Thermostatic valves throughout|Amara Obi|BS7 9DR|Seven radiators still have their old manual valves, and two of those weep.'],
  [121, 'WITHIN1_WEEK', 'Boiler whistles like a kettle|Neil Sutton|BS9 4LW|It began a month ago and is getting louder. Last serviced two years ago.'],
];

// biome-ignore format: one job a line
const CARDIFF: JobRow[] = [
  [180, 'URGENT', 'Slates off after the storm|Carys Bevan|CF5 1JH|Five or six slates came down at the back and I can see daylight from the loft.'],
  [182, 'WITHIN1_WEEK', 'Gutter overflows above the door|Huw Morgan|CF11 9DG|It pours over at the joint whenever it rains. Two-storey terrace with easy access from the street.'],
  [181, 'WITHIN1_MONTH', 'Re-cover a garage roof|Linda Shaw|CF14 3LX|The felt has blistered and split. Single garage, about five by three metres. Open to rubber or fibreglass.'],
  [180, 'WITHIN2_WEEKS', 'Damp patch beside the chimney|Imran Malik|CF24 4RQ|The bedroom ceiling stains after heavy rain. A neighbour thinks the flashing has lifted.'],
  [180, 'IN_PLANNING', 'New roof for a 1930s semi|Beth Llewellyn|CF5 3AS|Original clay tiles with no membrane beneath. We would like a price with scaffolding included.'],
  [182, 'FLEXIBLE', 'Replace fascias and gutters|Alan Reece|CF23 5EG|The timber is soft at both corners of our bungalow. White, to match the windows.'],
  [181, 'WITHIN_FEW_DAYS', 'Extension roof leaks at the skylight|Zoe Harding|CF11 6NR|Water drips on to the kitchen table. The roof is about twelve years old.'],
  [180, 'WITHIN1_MONTH', 'Re-bed the ridge tiles|Gethin Rowe|CF14 7BP|Lumps of mortar keep landing on the drive, and one tile looks loose.'],
  [182, 'WITHIN2_WEEKS', 'Downpipe has come away|Maria Costa|CF24 2DZ|A cast-iron pipe has pulled out of the wall at the top. Repair or replace, whichever is sensible.'],
  [181, 'FLEXIBLE', 'Water pools on the porch roof|Derek Vaughan|CF5 2QJ|No leak yet, but it never dries out. I would like it to drain properly before next winter.'],
  [180, 'WITHIN1_WEEK', 'Valley leaks into the landing|Rhian Powell|CF23 9AF|The lead in the front valley has cracked. I have photos taken from the dormer window.'],
  [180, 'FLEXIBLE', 'Clear moss and check the tiles|Tom Ashby|CF14 1HL|The north side is thick with moss. No pressure washing, please.'],
];

/**
 * The two lists have different lengths, 6 and 7, so a pair of price and interest count comes round
 * again only after 42 jobs. Place 7 gets a price of 12.5 and an interest count of 0.
 */
const PRICES = [18, 12.5, 24, 21, 45, 27.5];
const INTERESTS = [0, 1, 0, 2, 1, 0, 1];

/**
 * The place in the list sets the age, price and interest count, while the id is passed in so that
 * it can run on across lists.
 */
function jobOf([categoryId, option, words]: JobRow, place: number, id: number): Fields {
  // The bar is the separator, so none of the four texts may contain one: a bar in the description
  // would cut off the rest.
  const [title, consumerName, postcode, description] = words.split('|');
  // The first job is the newest and each further one is about six hours older. Place 19 comes to
  // 0.4 + 119.7 = 120.1 hours, about five days, which is still within the seven days before
  // expiry. At place 27 it would be 170.5 hours, past the 168 of a week, and the job would be
  // planted already expired.
  const dateCreated = subHours(new Date(), 0.4 + place * 6.3);
  // The level is the position of the option among the keys of STARTS, so reordering those keys
  // changes it. The property counts as a flat when the lower-case word turns up anywhere in the
  // row, title included. Places 0, 3, 6 and so on ask for a call after 5pm.
  return {
    id: String(id),
    ...{ title, consumerName, postcode, description, categoryId },
    category: CATEGORIES[categoryId],
    preferredStart: { option, label: STARTS[option], level: Object.keys(STARTS).indexOf(option) },
    additionalData: [
      { question: 'What kind of property is it?', answer: /flat\b/.test(words) ? 'Flat' : 'House' },
      { question: 'When can we call you?', answer: place % 3 ? 'Any time' : 'After 5pm' },
    ],
    interestedTradesCount: INTERESTS[place % INTERESTS.length],
    price: PRICES[place % PRICES.length],
    active: true,
    dateCreated,
    dateUpdated: dateCreated,
    expiryDate: addDays(dateCreated, 7),
  };
}

/**
 * The standing is spread last and can add to or replace the defaults. Leads are numbered by
 * position from lead-1.
 */
function plantTrade({ store }: Local, companyId: number, standing: Fields, leads: Fields[]) {
  // Only leads with the status Open count as remaining, so the plumber has 4 + 1 = 5 and the
  // roofer, whose leads are pending or accepted, has 0.
  store.write(PROJECTS.jobsBoard, `trades/${companyId}`, {
    id: String(companyId),
    companyId: String(companyId),
    canAccessJobsBoard: true,
    canViewJobs: true,
    canExpressInterest: true,
    canExpressInterestByDefault: true,
    leadsRemaining: leads.filter(({ status }) => status === 'Open').length,
    ...standing,
  });
  for (const [index, lead] of leads.entries()) {
    const id = `lead-${index + 1}`;
    store.write(PROJECTS.jobsBoard, `trades/${companyId}/leads/${id}`, { id, ...lead });
  }
}

function plantJobs({ store }: Local, companyId: number, rows: JobRow[], firstId: number) {
  // The returned jobs keep the order of the rows, which lets the caller pick one by index. The t
  // field goes only into the stored copy.
  const jobs = rows.map((row, place) => jobOf(row, place, firstId + place));
  for (const job of jobs) {
    store.write(PROJECTS.jobsBoard, `jobs/${job.id}`, { ...job, t: [shortIdOf(companyId)] });
  }
  return jobs;
}

/**
 * Interest starts an hour after the job was posted, and a status other than Pending is dated eight
 * hours after that. The job must be old enough for this: place 0 is less than an hour old, so its
 * interest would lie in the future, while place 13 is some 82 hours old.
 */
const interestIn = (job: Fields, status: string): Fields => ({
  jobId: job.id,
  status,
  dateCreated: addHours(job.dateCreated as Date, 1),
  dateUpdated: addHours(job.dateCreated as Date, status === 'Pending' ? 1 : 9),
});

/** The plumber spends credits on the board; the roofer pays per lead, and has for some months. */
export function plantJobsBoard(local: Local) {
  const now = new Date();
  // The period ends late on the eleventh day from now and starts 30 days before that, so the trade
  // is about 19 days into it.
  const periodEnd = endOfDay(addDays(now, 11));
  const credit = (source: string, expiryDate: Date) => ({ status: 'Open', source, expiryDate });
  const plumbing = plantJobs(local, HARTLEY_ID, BRISTOL, FIRST_JOB);
  // Four open credits last to the end of the period and the extra one runs out in five days, ahead
  // of them. The two spent credits take jobs 8100004 and 8100013 from the list just planted.
  plantTrade(
    local,
    HARTLEY_ID,
    { currentSubscriptionStartDate: subDays(periodEnd, 30), currentSubscriptionEndDate: periodEnd },
    [
      ...Array.from({ length: 4 }, () => credit('Subscription', periodEnd)),
      credit('Extra', addDays(now, 5)),
      { ...interestIn(plumbing[4]!, 'Pending'), source: 'Subscription' },
      { ...interestIn(plumbing[13]!, 'HomeownerDeclined'), source: 'Subscription' },
    ],
  );

  const roofing = plantJobs(local, BELL_ID, CARDIFF, FIRST_JOB + BRISTOL.length);
  // One entry for each accepted lead, as months back from now: two this month, four last month,
  // three the month before, none three months back and two in the fourth.
  const monthsAgo = [0, 0, 1, 1, 1, 1, 2, 2, 2, 4, 4];
  // Accepted leads get job ids counting down from 8099999, so they can't clash with the open jobs.
  // With months at 0 the && yields 0 and the date is the first of this month, never a later day.
  // Otherwise the index spreads the dates: index 2 gives the 5th of last month and index 10 the
  // 21st, inside even the shortest month.
  plantTrade(local, BELL_ID, { canViewPrices: true }, [
    { ...interestIn(roofing[3]!, 'Pending'), source: 'Billed', price: roofing[3]!.price },
    ...monthsAgo.map((months, index) => ({
      jobId: String(FIRST_JOB - 1 - index),
      status: 'Accepted',
      source: 'Billed',
      price: PRICES[index % PRICES.length],
      dateLeadAccepted: addDays(startOfMonth(subMonths(now, months)), months && index * 2),
    })),
  ]);
}
