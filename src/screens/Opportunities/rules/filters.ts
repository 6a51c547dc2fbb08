/*
 * Keeps the member's filter choices, applies them to the jobs and counts what each choice would
 * give. Choices aren't known beforehand: `learnChoices` collects them from the jobs,
 * `toggleChoice` flips them, and `filterJobs` and `countOptions` read them. Each function returns
 * new values and leaves its arguments alone, so a filter state can be kept and compared by
 * reference.
 */
import type { JBJobSummary } from '@/api';
import { counted } from '@/components';

/**
 * Keyed by the id that `categoryOf` or `startOf` gives for a job; both sides must use the same
 * form or nothing matches.
 */
type FilterChoices = Record<string, { label: string; selected: boolean }>;

export interface JobFilters {
  categories: FilterChoices;
  startDates: FilterChoices;
  unreadJobs: boolean;
  firstToRespond: boolean;
}

export type ChoiceGroup = 'categories' | 'startDates';
export type ViewedJobs = ReadonlySet<string>;

export const NO_FILTERS: JobFilters = {
  categories: {},
  startDates: {},
  unreadJobs: false,
  firstToRespond: false,
};

/**
 * A number becomes a string because object keys are strings. A job without a category gets '',
 * which `learnChoices` never offers as a choice.
 */
const categoryOf = (job: JBJobSummary) => String(job.categoryId ?? '');
const startOf = (job: JBJobSummary) => job.preferredStart.option ?? '';

const selectedIds = (choices: FilterChoices) =>
  Object.keys(choices).filter(id => choices[id]?.selected);

/**
 * Counts single choices, not groups: two categories plus unread make 3.
 */
export const countFilters = ({ categories, startDates, unreadJobs, firstToRespond }: JobFilters) =>
  selectedIds(categories).length +
  selectedIds(startDates).length +
  Number(unreadJobs) +
  Number(firstToRespond);

/** Adds the categories and start dates that the jobs bring. None is ever taken away. */
export function learnChoices(filters: JobFilters, jobs: JBJobSummary[]): JobFilters {
  // Known choices are spread last, so they keep their label and selection when the same id turns
  // up again. Entries without an id or a label are skipped.
  const learn = (known: FilterChoices, choices: [id: string, label?: string][]) => {
    const met = choices.flatMap(([id, label]) =>
      id && label && !known[id] ? [[id, { label, selected: false }] as const] : [],
    );
    // New start dates come first. Category ids are numbers, which an object always sorts.
    return { ...Object.fromEntries(met), ...known };
  };
  const categories = jobs.map((job): [string, string?] => [categoryOf(job), job.category]);
  const starts = jobs.map((job): [string, string?] => [startOf(job), job.preferredStart.label]);
  return {
    ...filters,
    categories: learn(filters.categories, categories),
    startDates: learn(filters.startDates, starts),
  };
}

/**
 * An id that isn't in the group yet is added as selected, with an empty label.
 */
export function toggleChoice(filters: JobFilters, group: ChoiceGroup, id: string): JobFilters {
  const { label = '', selected = false } = filters[group][id] ?? {};
  return { ...filters, [group]: { ...filters[group], [id]: { label, selected: !selected } } };
}

const unselected = (choices: FilterChoices): FilterChoices =>
  Object.fromEntries(
    Object.entries(choices).map(([id, { label }]) => [id, { label, selected: false }]),
  );

/**
 * Clears the selections but keeps the learnt choices, which `NO_FILTERS` alone would drop.
 */
export const withoutSelections = ({ categories, startDates }: JobFilters): JobFilters => ({
  ...NO_FILTERS,
  categories: unselected(categories),
  startDates: unselected(startDates),
});

/** A group's choices are alternatives; the groups narrow each other. */
export function filterJobs(jobs: JBJobSummary[], filters: JobFilters, viewedJobs: ViewedJobs) {
  // An empty set means that the group doesn't narrow anything. Once a category is selected, jobs
  // without one fall out.
  const categories = new Set(selectedIds(filters.categories));
  const startDates = new Set(selectedIds(filters.startDates));
  return jobs.filter(
    job =>
      !(filters.unreadJobs && viewedJobs.has(job.id)) &&
      !(filters.firstToRespond && job.interestedTradesCount !== 0) &&
      (categories.size === 0 || categories.has(categoryOf(job))) &&
      (startDates.size === 0 || startDates.has(startOf(job))),
  );
}

export interface FilterOption {
  id: string;
  label: string;
  selected: boolean;
  count: number;
}

/** Every choice with the number of jobs that it would give beside the other groups' choices. */
export function countOptions(jobs: JBJobSummary[], filters: JobFilters, viewedJobs: ViewedJobs) {
  const given = (change: Partial<JobFilters>) =>
    filterJobs(jobs, { ...filters, ...change }, viewedJobs);

  // Empties its own group before counting, so selecting one choice doesn't bring its neighbours to
  // 0. With two jobs in category 1 and one in category 2, the counts stay 2 and 1 whichever is
  // selected.
  const options = (group: ChoiceGroup, idOf: (job: JBJobSummary) => string): FilterOption[] => {
    const counts = new Map<string, number>();
    for (const id of given({ [group]: {} }).map(idOf)) counts.set(id, (counts.get(id) ?? 0) + 1);
    return Object.entries(filters[group]).map(([id, choice]) => ({
      id,
      ...choice,
      count: counts.get(id) ?? 0,
    }));
  };

  // The two switches are counted as if turned on, together with all the other filters in force.
  return {
    categories: options('categories', categoryOf),
    startDates: options('startDates', startOf),
    unreadJobs: { selected: filters.unreadJobs, count: given({ unreadJobs: true }).length },
    firstToRespond: {
      selected: filters.firstToRespond,
      count: given({ firstToRespond: true }).length,
    },
  };
}

/**
 * With 12 jobs of which 3 pass, the text is "3 of 12 results"; without filters it is "12 results".
 */
export function summaryOf(total: number, shown: number, filters: JobFilters) {
  if (total === 0) return undefined;
  const results = counted(total, 'result');
  return countFilters(filters) > 0 ? `${shown} of ${results}` : results;
}

/** How the analytics name the filters; nothing while none is chosen. */
export const filterParams = (filters: JobFilters) =>
  countFilters(filters) === 0
    ? undefined
    : {
        category_ids: selectedIds(filters.categories),
        start_dates: selectedIds(filters.startDates),
        be_the_first_respond: filters.firstToRespond,
        unread: filters.unreadJobs,
      };
