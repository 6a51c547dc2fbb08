import type { NavigationFlags } from '@/navigation';
import { MainNavigationType } from '@/navigation';
import { createNavigationLinks } from './NavigationLinksContextProvider';

const noFlags: NavigationFlags = {
  enableJobsBoard: false,
  enableJobsBoardSpending: false,
  enableJobsBoardPullPPL: false,
  enableChatExperience: false,
  enableQuotes: false,
  enableSubcontracting: false,
  enablePPLExperience: false,
  enableCampaigns: false,
  enableLabs: false,
  enableOverrideFeatureFlag: false,
};
const names = Object.keys(noFlags) as (keyof NavigationFlags)[];
const allCombinations = Array.from(
  { length: 2 ** names.length },
  (_, bits) =>
    Object.fromEntries(names.map((name, index) => [name, !!(bits & (1 << index))])) as never,
);

const { BOTTOM_TABS, DRAWER } = MainNavigationType;
const linksFor = (flags: Partial<NavigationFlags>, type = BOTTOM_TABS) =>
  createNavigationLinks(type, { ...noFlags, ...flags }, true);

it.each<[string, Partial<NavigationFlags>, MainNavigationType, string[]]>([
  ['no extras', {}, BOTTOM_TABS, ['Jobs', 'Reviews', 'Photos', 'Insights', 'More']],
  [
    'chat and the jobs board',
    { enableChatExperience: true, enableJobsBoard: true },
    BOTTOM_TABS,
    ['Jobs', 'Inbox', 'Opportunities', 'Insights', 'More'],
  ],
  ['a wide window', {}, DRAWER, ['Jobs', 'Reviews', 'Photos', 'Insights']],
])('gives a member with %s their main entries', (_, flags, type, expected) => {
  expect(linksFor(flags, type).mainRoutes.map(({ name }) => name)).toEqual(expected);
});

it('leaves no link of the More menu without a screen, whatever the member has', () => {
  for (const flags of allCombinations) {
    const { moreLinks, globalRoutesKeyedByName } = linksFor(flags);
    for (const { screenLink } of moreLinks.flatMap(section => section.links)) {
      if (screenLink) expect(globalRoutesKeyedByName).toHaveProperty([screenLink]);
    }
  }
});

it('gives every screen a name of its own, because navigators know them by name', () => {
  for (const flags of allCombinations) {
    const { mainRoutes, globalRoutes, globalRoutesKeyedByName } = linksFor(flags);
    const count = mainRoutes.length + globalRoutes.length;
    expect(Object.keys(globalRoutesKeyedByName)).toHaveLength(count);
  }
});

it('knows only the log-in and vetting screens until the company is known', () => {
  const links = createNavigationLinks(BOTTOM_TABS, noFlags, false);
  expect(links.hasNavigationLoaded).toBe(false);
  expect(links.linkingOptions?.config.screens).toEqual({
    BottomTabNavigation: { screens: {} },
    Welcome: 'login',
    'Vetting landing': 'vetting',
    'Salesforce vetting': 'vetting/pending',
  });
});
