/*
 * Compares the link ids shown with some flags on against those shown with none, so each row lists
 * only the difference.
 */
import type { NavigationFlags } from '@/navigation';
import { generateMoreLinks } from './generateMoreLinks';

/**
 * Flags left out are undefined, which the menu's rules read as off.
 */
const linkIds = (flags: Partial<NavigationFlags>) =>
  generateMoreLinks(flags as NavigationFlags).flatMap(({ links }) => links.map(({ id }) => id));
const without = (ids: string[], others: string[]) => ids.filter(id => !others.includes(id));

test.each<[Partial<NavigationFlags>, gained: string[], lost: string[]]>([
  [{ enablePPLExperience: true, enableCampaigns: true }, ['my_campaigns'], ['membership']],
  [{ enableJobsBoardSpending: true }, [], []],
  [{ enableJobsBoardSpending: true, enableJobsBoard: true }, ['opportunities_leads_spend'], []],
  [{ enableChatExperience: true, enableQuotes: true }, ['reviews', 'view_quotes'], []],
  [{ enableSubcontracting: true, enableLabs: true }, ['subcontracting', 'labs_prefs'], []],
  [{ enableOverrideFeatureFlag: true }, ['override_feature'], []],
])('%j adds %j and takes away %j', (flags, gained, lost) => {
  const [plain, changed] = [linkIds({}), linkIds(flags)];
  // toEqual minds the order, so the ids in a row must follow the menu: 'reviews' stands before
  // 'view_quotes' because its section comes first.
  expect([without(changed, plain), without(plain, changed)]).toEqual([gained, lost]);
});
