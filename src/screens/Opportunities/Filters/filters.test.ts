/*
 * Checks the rules for learning choices and the two hooks that use them, with three small jobs as
 * shared data. The sheet's hook is driven through its toggles and judged by its counts and by the
 * telemetry it sends. The list's hook is driven by rerenders, where a new array stands for a new
 * list from the server and the same array for no news.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { JBJobSummary } from '@/api';
import { logEvent } from '@/services/telemetry';
import { learnChoices, NO_FILTERS, toggleChoice } from '../rules/filters';
import { useFilters } from './useFilters';
import { useFiltersUI } from './useFiltersUI';

// Only `logEvent` is faked. The vocabulary stays real because `useFiltersUI` reads `EVENT_TYPE` as
// soon as it is loaded.
jest.mock('@/services/telemetry', () => ({
  ...jest.requireActual('@/services/telemetry/vocabulary'),
  logEvent: jest.fn(),
}));

const job = (id: string, categoryId?: number, option?: string, interestedTradesCount = 0) =>
  ({
    id,
    categoryId,
    category: categoryId && `Trade ${categoryId}`,
    preferredStart: { option, label: option },
    interestedTradesCount,
  }) as JBJobSummary;

/**
 * A and C have no interested trades, so they alone pass "first to respond"; B has 2.
 */
const [A, B, C] = [job('A', 12, 'SOON'), job('B', 12, 'SOON', 2), job('C', 7, 'LATER')];
const NONE_VIEWED = new Set<string>();

test('choices grow with the jobs, keep their selection, and leave out what a job lacks', () => {
  const chosen = toggleChoice(learnChoices(NO_FILTERS, [A]), 'categories', '12');
  // A is missing from this second list, yet its category 12 must survive with its selection. The
  // bare job has neither category nor option and must add no row.
  const { categories, startDates } = learnChoices(chosen, [C, job('bare')]);
  expect(Object.entries(categories)).toEqual([
    ['7', { label: 'Trade 7', selected: false }],
    ['12', { label: 'Trade 12', selected: true }],
  ]);
  // SOON was learned first, from A, so this order is not the order of learning.
  expect(Object.keys(startDates)).toEqual(['LATER', 'SOON']);
});

test('in the sheet, counts follow the other groups and the rows keep their order', async () => {
  const jobs = [A, B, C];
  const { result } = await renderHook(() =>
    useFiltersUI(new Set(['C']), learnChoices(NO_FILTERS, jobs), jobs),
  );
  const counts = () => {
    const { categories, startDates, unreadJobs, firstToRespond } = result.current.filters;
    const rows = [...categories, ...startDates].map(({ id, count }) => `${id}:${count}`);
    return `${rows.join(' ')} unread:${unreadJobs.count} first:${firstToRespond.count}`;
  };
  expect(counts()).toBe('12:2 7:1 SOON:2 LATER:1 unread:2 first:2');

  await act(async () => result.current.toggleStartDate('LATER'));
  // Only C starts LATER, so category 12 falls to 0, and unread too because C was viewed. SOON
  // keeps its 2, since a group ignores its own selections. Row 12 still leads row 7.
  expect(counts()).toBe('12:0 7:1 SOON:2 LATER:1 unread:0 first:1');
  // Each toggle needs its own `act`: it works on the filter state of the render it came from, so
  // `result.current` must be read afresh.
  await act(async () => result.current.toggleStartDate('SOON'));
  await act(async () => result.current.toggleFirstToRespond());
  expect(counts()).toBe('12:1 7:1 SOON:1 LATER:1 unread:1 first:2');
  // Switching off sends no event, which is why the list below ends after three.
  await act(async () => result.current.toggleFirstToRespond());

  expect(jest.mocked(logEvent).mock.calls).toEqual([
    ['jb_filter_start_date_selected', { start_date: 'LATER', number_of_results: 1 }],
    ['jb_filter_start_date_selected', { start_date: 'SOON', number_of_results: 3 }],
    ['jb_filter_be_the_first_selected', { number_of_results: 2 }],
  ]);
});

test('jobs leave the visible list at once, but enter it only with a rebuild', async () => {
  const { result, rerender } = await renderHook(
    (jobs: JBJobSummary[]) => useFilters(NONE_VIEWED, jobs),
    { initialProps: [A, B] },
  );
  const shown = () => result.current.visibleJobs.map(({ id }) => id).join('');
  await rerender([C, A]);
  expect([shown(), result.current.summary]).toEqual(['A', '2 results']);

  // This only permits a rebuild. The rows change when the next array arrives, even one with the
  // same jobs.
  await act(async () => result.current.refreshVisibleJobs());
  expect(shown()).toBe('A');
  await rerender([C, A]);
  expect(shown()).toBe('CA');

  const chosen = toggleChoice(result.current.appliedFilters, 'categories', '12');
  await act(async () => result.current.applyFilters(chosen));
  expect([shown(), result.current.summary]).toEqual(['A', '1 of 2 results']);
  // Applying filters also permits one rebuild, so B enters here without a refresh.
  await rerender([C, A, B]);
  expect(shown()).toBe('AB');
});

test('a job that is read before a filter’s new list arrives stays in its place', async () => {
  // Kept in a constant because the hook compares lists by identity. A fresh array in the first
  // rerender would use up the permitted rebuild before C arrives.
  const first = [A, B];
  const { result, rerender } = await renderHook(
    ({ jobs, viewed }: { jobs: JBJobSummary[]; viewed: string[] }) =>
      useFilters(new Set(viewed), jobs),
    { initialProps: { jobs: first, viewed: ['A'] } },
  );
  const shown = () => result.current.visibleJobs.map(({ id }) => id).join('');
  const unread = { ...result.current.appliedFilters, unreadJobs: true };
  await act(async () => result.current.applyFilters(unread));
  await rerender({ jobs: first, viewed: ['A', 'B'] });
  await rerender({ jobs: [C, A, B], viewed: ['A', 'B'] });
  expect(shown()).toBe('CB');

  await act(async () => result.current.refreshVisibleJobs());
  await rerender({ jobs: [C, A, B], viewed: ['A', 'B'] });
  expect(shown()).toBe('C');
});
