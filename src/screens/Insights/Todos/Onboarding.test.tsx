/*
 * Runs the Onboarding widget with its real steps, progress hook and marker logic, while session,
 * profile, quotes and telemetry are replaced. The replaced hooks read one shared variable,
 * mockMember, so a test changes the member and then renders again to make the widget see it.
 * Markers are kept per company, which is why tests that depend on them use company ids of their
 * own.
 */
import { act, render, screen } from '@testing-library/react-native';
import { logEvent } from '@/services/telemetry';
import { Onboarding } from './Onboarding';

const GAS = [{ id: 1 }];
/**
 * Shaped like the search categories: products by id, each with its subcategories.
 */
const category = (...subCategories: object[]) => ({ 100: { subCategories } });
const yearly = (reviewCount: number) => ({ metrics: { yearly: { reviewCount } } });
const ALL_DONE = { ...yearly(1), details: { pli: { active: true } }, albums: [{ imageCount: 1 }] };

/**
 * No step is ticked: category 100 is selected, needs an accreditation and has none.
 */
const NEWCOMER = {
  companyId: 7,
  company: {} as object,
  description: '',
  quotes: [] as object[],
  categories: category({ webCatId: 100, accreditationsNeeded: GAS }) as object,
  completed: false,
};
/**
 * Jest lifts the mock factories above the imports and lets them use outer variables only if the
 * name starts with "mock". It is read inside the hooks, at render time, when it has its value.
 */
let mockMember = NEWCOMER;

jest.mock('@/session', () => ({
  useCompanyId: () => mockMember.companyId,
  useUserContext: () => ({ companyId: mockMember.companyId }),
  useCompanyContext: () => ({
    companyV2: {
      ...mockMember.company,
      categories: { subCategories: [100] },
      achievements: { onboarding: { completed: mockMember.completed } },
    },
  }),
}));
jest.mock('@/navigation', () => ({ useNavigationLinks: () => ({}) }));
jest.mock('@/screens/Profile', () => ({
  useProfileDescription: () => ({ profileData: { profileDescription: mockMember.description } }),
  useSearchCategories: () => ({ data: mockMember.categories }),
}));
jest.mock('@/screens/Quotes', () => ({
  useQuotes: () => ({ rows: mockMember.quotes }),
}));
// The real event names stay, so the tests compare the strings that would be sent.
jest.mock('@/services/telemetry', () => ({
  ...jest.requireActual('@/services/telemetry/vocabulary'),
  logEvent: jest.fn(),
}));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({}),
  // There is no navigator here, so mounting stands in for gaining focus. React is required inside
  // because the factory is lifted above the imports.
  useFocusEffect: (effect: () => void) => require('react').useEffect(effect, [effect]),
}));

/**
 * Refuses every time, so the widget has to survive the rejection. Clearing the mocks resets the
 * calls but keeps this behaviour.
 */
const onComplete = jest.fn(() => Promise.reject(new Error('Refused')));
const widget = () => (
  <Onboarding
    onComplete={onComplete}
    onboardingAchievement={{ completed: mockMember.completed, completionMessageSeen: false }}
  />
);
/**
 * Gives pending promise callbacks, such as marker reads, a turn to finish inside act.
 */
const settle = () => act(() => new Promise<void>(resolve => setImmediate(resolve)));

/**
 * Mounts a fresh widget, so nothing held in component state carries over from an earlier one.
 */
async function open(member: Partial<typeof NEWCOMER>) {
  mockMember = { ...NEWCOMER, ...member };
  await render(widget());
  await settle();
}
/**
 * Keeps the mounted widget and its state, and alters only the given fields.
 */
async function change(member: Partial<typeof NEWCOMER>) {
  mockMember = { ...mockMember, ...member };
  await screen.rerender(widget());
  await settle();
}

const events = () => jest.mocked(logEvent).mock.calls.map(([name]) => name);
/**
 * False both for an unticked box and for one that is absent.
 */
const isTicked = (name: string) => !!screen.queryByRole('checkbox', { name, checked: true });

beforeEach(() => jest.clearAllMocks());

it('draws nothing without categories, and counts as viewed all the same', async () => {
  await open({ categories: {} });
  expect(screen.toJSON()).toBeNull();
  expect(events()).toEqual(['onboarding_widget_viewed']);
});

// The member's selected category is 100. In the last case the need belongs to 101, so nothing is
// required and the step counts as done under its other label.
it.each([
  ['needed and missing', 100, false, 'Upload accreditations', false],
  ['needed and held', 100, true, 'Upload accreditations', true],
  ['needed only for work that is not offered', 101, false, 'No required accreditations', true],
])('an accreditation that is %s', async (_, webCatId, hasAccreditation, label, isDone) => {
  await open({ categories: category({ webCatId, accreditationsNeeded: GAS, hasAccreditation }) });
  expect(screen.getByText(label)).toBeTruthy();
  expect(isTicked(label)).toBe(isDone);
  // One tick of six shows "17% complete"; with none the progress is left out.
  expect(!!screen.queryByText(/% complete/)).toBe(isDone);
});

it('remembers a quote, and logs it once, for its own company only', async () => {
  const completions = () => events().filter(name => name === 'onboarding_todo_quote_completed');
  await open({ quotes: [{}] });
  await change({ quotes: [] });
  expect(isTicked('Create a quote')).toBe(true);
  // The new mount has lost its state and the quote is gone, so this tick can come only from the
  // marker on the device.
  await open({});
  expect(isTicked('Create a quote')).toBe(true);
  expect(completions()).toHaveLength(1);

  // Company 8 has its own key: the marker of company 7 neither ticks the step nor holds back the
  // second log.
  await open({ companyId: 8 });
  expect(isTicked('Create a quote')).toBe(false);
  await change({ quotes: [{}] });
  expect(completions()).toHaveLength(2);
});

it('repeats a refused completion only when something else has changed', async () => {
  await open({
    companyId: 9,
    company: ALL_DONE,
    description: 'Hello',
    quotes: [{}],
    categories: category({ webCatId: 100, accreditationsNeeded: [] }),
  });
  // Imitates a completion that appears and is taken back. Achievements are left out of the
  // revision, so neither change sets off another write.
  await change({ completed: true });
  await change({ completed: false });
  expect(onComplete).toHaveBeenCalledTimes(1);

  // All steps stay ticked, but the review count is part of the revision: going from 1 to 2 allows
  // one more attempt.
  await change({ company: { ...ALL_DONE, ...yearly(2) } });
  expect(onComplete).toHaveBeenCalledTimes(2);
});
