/*
 * Holds a draft of the filters while the member chooses, and reports the choices to telemetry. The
 * draft starts as a copy of the applied filters, and the toggles change nothing outside it; the
 * caller gets it back as `filterState`. Every render recounts the options and the matching jobs
 * from the draft, then puts the rows in the order of the first render.
 */
import { useState } from 'react';
import type { JBJobSummary } from '@/api';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import {
  type ChoiceGroup,
  countFilters,
  countOptions,
  type FilterOption,
  filterJobs,
  filterParams,
  type JobFilters,
  toggleChoice,
  type ViewedJobs,
  withoutSelections,
} from '../rules/filters';

/**
 * `param` is the name under which the event carries the id of the toggled row.
 */
const CHOICE_EVENTS = {
  categories: {
    param: 'category_id',
    on: EVENT_TYPE.JOBS_BOARD_FILTER_CAT_SELECTED,
    off: EVENT_TYPE.JOBS_BOARD_FILTER_CAT_UNSELECTED,
  },
  startDates: {
    param: 'start_date',
    on: EVENT_TYPE.JOBS_BOARD_FILTER_START_DATE_SELECTED,
    off: EVENT_TYPE.JOBS_BOARD_FILTER_START_DATE_UNSELECTED,
  },
};

/**
 * The keys are also field names in the filters, which lets `toggleSwitch` use one name for both.
 * There are no events for switching off.
 */
const SWITCH_EVENTS = {
  unreadJobs: EVENT_TYPE.JOBS_BOARD_FILTER_UNREAD_SELECTED,
  firstToRespond: EVENT_TYPE.JOBS_BOARD_FILTER_BE_THE_FIRST_SELECTED,
};

/**
 * Sorts by the opening counts, highest first, and leaves equal ones as they came. With 12:2 and
 * 7:1 at the opening, 12 stays ahead even when its count drops to 0. Every id must have been there
 * at the opening, or the comparison has no number to work with.
 */
function orderBy(options: FilterOption[], firstOptions: FilterOption[]) {
  const firstCounts = new Map(firstOptions.map(({ id, count }) => [id, count]));
  return [...options].sort((a, b) => firstCounts.get(b.id)! - firstCounts.get(a.id)!);
}

const selectedIds = (rows: FilterOption[]) => rows.filter(row => row.selected).map(row => row.id);

/** The filters while they are being chosen. */
export function useFiltersUI(viewedJobs: ViewedJobs, applied: JobFilters, jobs: JBJobSummary[]) {
  // `applied` is read on the first render only; a later change to it doesn't reach an open draft.
  const [filterState, setFilterState] = useState(applied);
  const options = countOptions(jobs, filterState, viewedJobs);
  // The counts at the opening decide the order for good, so that no row moves under the finger.
  const [first] = useState(options);
  const filters = {
    ...options,
    categories: orderBy(options.categories, first.categories),
    startDates: orderBy(options.startDates, first.startDates),
  };
  const filtersApplied = countFilters(filterState) > 0;
  const filteredJobsCount = filterJobs(jobs, filterState, viewedJobs).length;

  function toggleOption(group: ChoiceGroup, id: string) {
    // `next` is kept at hand because `filterState` and `filteredJobsCount` still hold the old
    // choice until the next render, while the event must report the new one.
    const next = toggleChoice(filterState, group, id);
    setFilterState(next);
    const { param, on, off } = CHOICE_EVENTS[group];
    const number_of_results = filterJobs(jobs, next, viewedJobs).length;
    logEvent(next[group][id]?.selected ? on : off, { [param]: id, number_of_results });
  }

  function toggleSwitch(name: keyof typeof SWITCH_EVENTS) {
    // The count shown beside the switch is what gets reported, so nothing is filtered again here.
    const { selected, count } = filters[name];
    setFilterState({ ...filterState, [name]: !selected });
    if (!selected) logEvent(SWITCH_EVENTS[name], { number_of_results: count });
  }

  return {
    filters,
    filterState,
    filtersApplied,
    filteredJobsCount,
    toggleCategory: (id: string) => toggleOption('categories', id),
    toggleStartDate: (id: string) => toggleOption('startDates', id),
    toggleUnreadJobs: () => toggleSwitch('unreadJobs'),
    toggleFirstToRespond: () => toggleSwitch('firstToRespond'),
    clearFilters() {
      setFilterState(withoutSelections(filterState));
      logEvent(EVENT_TYPE.JOBS_BOARD_FILTER_CLEAR_ALL_CLICKED, { number_of_results: jobs.length });
    },
    // The details of the filters are added only if at least one is set; otherwise the event
    // carries just the number of results.
    logResults() {
      logEvent(EVENT_TYPE.JOBS_BOARD_FILTER_VIEW_RESULTS_CLICKED, {
        number_of_results: filteredJobsCount,
        ...(filtersApplied && {
          ...filterParams(filterState),
          category_ids: selectedIds(filters.categories),
          start_dates: selectedIds(filters.startDates),
        }),
      });
    },
  };
}
