import { QueryClient } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { addMonths, format } from 'date-fns';
import { useState } from 'react';
import { newCampaign, UPDATES } from '../../../../local/campaigns/documents';
import { createCampaignOperations } from '../hooks/campaignOperations';
import { getBudgetPlan, getCurrentBudgetAndBalance } from '../rules/budget';
import type { Sent } from '../rules/draft';
import { testCampaign } from '../rules/testCampaign';
import { useSubmitCampaign } from './useSubmitCampaign';

let mockServer: any;
let mockFetch: any;
jest.mock('@/services/firebase', () => ({
  ...jest.requireActual('@/services/firebase'),
  getFirebaseAuthToken: async () => 'token',
}));
jest.mock('@/services/telemetry', () => ({
  ...jest.requireActual('@/services/telemetry'),
  logEvent: async () => {},
  captureException: () => {},
}));
jest.mock('../parts/logClick', () => ({ logClick: () => {} }));
jest.mock('@tanstack/react-query', () => ({
  ...jest.requireActual('@tanstack/react-query'),
  useQueryClient: () => mockServer.client,
}));
jest.mock('@/session', () => ({ ...jest.requireActual('@/session'), useCompanyId: () => 7 }));
jest.mock('./credit', () => ({ checkCredit: async () => {} }));
jest.mock('../hooks/fetchCampaigns', () => ({
  fetchCampaignsInUse: async () => {
    const { isCampaignInUse } = jest.requireActual('../rules/status');
    return mockServer.list().filter(isCampaignInUse);
  },
}));
jest.mock('../hooks/useCampaignDetails', () => ({
  useCampaignDetails: (id?: string) => ({
    campaignDetails: id ? mockServer.list().find((c: any) => c._documentId === id) : undefined,
    operations: mockServer.operations,
  }),
}));
const mockToasts: any[] = [];
jest.mock('@/components', () => ({
  showToast: (t: any) => mockToasts.push(t.type),
  useSingleAction: (action: any) => [action, false],
}));

const now = format(new Date(), 'yyyy-MM-01');
const next = format(addMonths(new Date(), 1), 'yyyy-MM-01');
let seed = 1;
const random = () => {
  seed = (seed * 16807) % 2147483647;
  return seed / 2147483647;
};
const pick = <T,>(list: T[]) => list[Math.floor(random() * list.length)]!;
const prices = [121, 122, 123, null].map(subCategoryId => ({
  call: 10,
  message: 6,
  requestAQuote: 8,
  click: 4,
  directory: 1,
  categoryId: 120,
  subCategoryId,
  averageRate: null,
}));

const areasOf = (codes: string[]) => ({
  selectedDistricts: Object.fromEntries(codes.map(c => [c, true as const])),
  sortedWorkAreas: codes.length ? { CF: codes } : {},
  unlistedAreas: [],
});

function run(trial: number) {
  seed = trial * 7919 + 13;
  for (let i = 0; i < 5; i++) random();
  return async () => {
    const docs = new Map<string, any>();
    const client = new QueryClient();
    mockServer = {
      client,
      list: () => [...docs].map(([id, doc]) => ({ ...testCampaign(), ...doc, _documentId: id })),
      operations: createCampaignOperations(7, 'Firm', client),
    };
    const isEdit = random() < 0.7;
    const isWeb = random() < 0.75;
    const manual = random() < 0.4;
    const startBudget = isEdit ? pick([0, 200, 200]) : 0;
    if (isEdit) {
      const doc: any = newCampaign({
        type: 'Ppl',
        biddingStrategyType: manual ? 'Manual' : 'FullyAutomatic',
        category: { categoryId: 120, isSearchable: true },
        subCategories: [{ categoryId: 121, parentCategoryId: 120 }],
        maxBudget: startBudget,
        budgetPeriod: now,
        geographies: [{ type: 'PostcodeDistrict', value: 'CF1' }],
        isActive: startBudget > 0,
      } as any);
      if (startBudget && random() < 0.4) {
        Object.assign(doc, UPDATES.updateBudget({ maxBudget: 150, budgetPeriod: next }, doc));
      }
      docs.set('a', doc);
    }
    let failRate = 0.35;
    const log: string[] = [];
    let created = 0;
    jest.spyOn(globalThis, 'fetch').mockImplementation(async (url: any, request: any) => {
      const path = String(url).split('/');
      const name = path.at(-1)!;
      if (name.includes('email')) return new Response('{}', { status: 200 });
      const fate = random();
      const refused = fate < failRate / 2;
      const lost = !refused && fate < failRate;
      const body = JSON.parse(request.body);
      log.push(
        `${name} ${JSON.stringify(body).slice(0, 160)} ${refused ? 'REFUSED' : lost ? 'LOST' : 'ok'}`,
      );
      if (refused) return new Response('{}', { status: 500 });
      let id = path.at(-2)!;
      if (name === 'campaigns') {
        id = `n${++created}`;
        docs.set(id, newCampaign(body));
      } else docs.set(id, { ...docs.get(id), ...(UPDATES as any)[name](body, docs.get(id)) });
      if (lost) throw new TypeError('network');
      return new Response(JSON.stringify({ campaignId: id }), {
        status: name === 'campaigns' ? 201 : 200,
      });
    });

    const agreed = getBudgetPlan(mockServer.list()[0]);
    const opening: any = isEdit
      ? {
          selectedCategoryId: 120,
          selectedCategoryName: 'H',
          selectedSubCategoriesIds: [121],
          isPrimaryCategorySearchable: true,
          selectedWorkAreas: areasOf(['CF1']),
        }
      : {
          selectedCategoryName: '',
          selectedSubCategoriesIds: [],
          isPrimaryCategorySearchable: true,
          selectedWorkAreas: areasOf([]),
        };
    let isDone = false;
    let selection = { ...opening, selectedCategoryId: 120 };
    if (!isEdit)
      selection = {
        ...selection,
        selectedSubCategoriesIds: [121],
        selectedWorkAreas: areasOf(['CF1']),
      };
    let chosen: number | undefined;
    const { result, rerender } = await renderHook(() => {
      const [sent, setSent] = useState<Sent>([]);
      const own = selection;
      return useSubmitCampaign({
        isEditMode: isEdit,
        campaignId: isEdit ? 'a' : undefined,
        opening,
        selection: own,
        draft: {
          categoryId: own.selectedCategoryId,
          categoryName: 'H',
          isPrimaryCategorySearchable: own.isPrimaryCategorySearchable,
          subCategories: own.selectedSubCategoriesIds.map((subCatID: number) => ({
            subCatID,
            name: '',
          })),
          selectedWorkAreas: own.selectedWorkAreas,
          postcodeAreas: {},
          accreditations: [],
        },
        sent,
        onSend: part => (process.env.MUTE ? undefined : setSent(before => [...before, part])),
        onDone: () => {
          isDone = true;
        },
      });
    });
    let shown: any;
    for (let attempt = 0; attempt < 12 && !isDone; attempt++) {
      if (attempt > 8) failRate = 0;
      if (random() < 0.5)
        selection = {
          ...selection,
          selectedSubCategoriesIds: pick([[121], [122], [121, 122], [121, 123]]),
        };
      if (random() < 0.3) selection = { ...selection, isPrimaryCategorySearchable: random() < 0.5 };
      if (random() < 0.3)
        selection = {
          ...selection,
          selectedWorkAreas: areasOf(pick([['CF1'], ['CF2'], ['CF1', 'CF2']])),
        };
      if (!isEdit && random() < 0.3) selection = { ...selection, selectedCategoryId: pick([120, 100]) };
      if (random() < 0.5) chosen = pick([60, 100, 150, 200, 300, 500, undefined]);
      await rerender(undefined);
      const isKept = chosen === undefined && agreed.now > 0;
      const confirmed = isWeb
        ? { budget: chosen ?? (agreed.now || 280), isKept }
        : undefined;
      shown = confirmed;
      log.push(
        `-- press ${JSON.stringify({ t: selection.selectedSubCategoriesIds, s: selection.isPrimaryCategorySearchable, a: Object.keys(selection.selectedWorkAreas.selectedDistricts), confirmed })}`,
      );
      await act(async () => {
        await result.current.submit(prices as any, confirmed);
      });
    }
    const campaigns = mockServer.list();
    const c = campaigns[0];
    const problems: string[] = [];
    if (campaigns.length !== 1) problems.push(`${campaigns.length} campaigns`);
    if (!isDone) problems.push('never done');
    if (c.category.categoryId !== selection.selectedCategoryId) problems.push('category');
    const types = c.subCategories
      .map((s: any) => s.categoryId)
      .sort()
      .join();
    if (types !== [...selection.selectedSubCategoriesIds].sort().join())
      problems.push(`types ${types}`);
    if (c.category.isSearchable !== selection.isPrimaryCategorySearchable)
      problems.push('searchable');
    const areas = c.geographies
      .map((g: any) => g.value)
      .sort()
      .join();
    if (areas !== Object.keys(selection.selectedWorkAreas.selectedDistricts).sort().join())
      problems.push(`areas ${areas}`);
    if (isWeb) {
      if (!c.isActive) problems.push('inactive');
      const current = getCurrentBudgetAndBalance(c)?.maxBudget;
      const later = c.budgetsAndBalances[next]?.maxBudget ?? current;
      const wantNow = Math.max(shown.budget, agreed.now);
      const wantLater = shown.isKept ? (agreed.later ?? agreed.now) : shown.budget;
      if (current !== wantNow || later !== wantLater)
        problems.push(`budget ${current}/${later} want ${wantNow}/${wantLater}`);
    }
    if (problems.length)
      return `#${trial} edit=${isEdit} web=${isWeb} manual=${manual} ${problems.join('; ')}\n${log.join('\n')}`;
    return '';
  };
}

test('fuzz', async () => {
  const bad: string[] = [];
  for (let trial = 1; trial <= 1200; trial++) {
    const problem = await run(trial)();
    if (problem) bad.push(problem);
  }
  console.log(bad.length, bad.slice(0, 4).join('\n\n'));
}, 120000);
