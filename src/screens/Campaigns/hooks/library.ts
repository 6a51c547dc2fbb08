/*
 * Loads the reference data of the campaign screens: categories, regions and postcode areas from
 * Firestore, and prices from the pricing API. Each hook wraps a fetch in a cached query and
 * returns an empty value until data arrives, with flags for loading and for a failed first load.
 * Categories can also be fetched by id outside React, which is how the campaign list finds its
 * names.
 */
import { useQuery } from '@tanstack/react-query';
import { pricingApi } from '@/api';
import {
  QUERY_KEY_CATEGORIES,
  QUERY_KEY_POSTCODE_AREAS,
  QUERY_KEY_PRICING,
  QUERY_KEY_REGIONS,
} from '@/config';
import type { Category } from '@/schemas';
import {
  categoryDocument,
  type DocumentPath,
  Filter,
  getCollectionWithSchema,
  postcodeAreaDocument,
  regionDocument,
} from '@/services/firestore';
import type { PostcodeAreaLookup } from '../rules/workAreas';

// An error means that nothing has loaded yet: loaded data stays when a later read fails.

const HALF_AN_HOUR = 30 * 60 * 1000;
const A_DAY = 24 * 60 * 60 * 1000;
const IDS_PER_READ = 10;

const read = async <T>(documents: DocumentPath<T>, queryFilters?: Filter[]) =>
  (await getCollectionWithSchema({ ...documents, queryFilters })).data();

/**
 * Reads the ids in groups, one after another: 23 ids take reads of 10, 10 and 3. The empty list
 * ends the recursion and costs no read.
 */
export async function fetchCategoriesFromIds(ids: number[]): Promise<Category[]> {
  if (!ids.length) return [];
  const first = await read(categoryDocument(), [
    Filter.where('__name__', 'in', ids.slice(0, IDS_PER_READ).map(String)),
  ]);
  return first.concat(await fetchCategoriesFromIds(ids.slice(IDS_PER_READ)));
}

async function fetchCategories(ids?: number[]) {
  // A missing or empty list of ids means the whole collection here. In useCategories the enabled
  // flag keeps an empty list from getting this far unless fetchAll is set.
  const categories = await (ids?.length ? fetchCategoriesFromIds(ids) : read(categoryDocument()));
  // The two comparisons give 1, 0 or -1. They go by character code, so capitals sort before small
  // letters.
  return categories.sort((a, b) => Number(a.name > b.name) - Number(a.name < b.name));
}

/** Sorted by name. */
export function useCategories({
  categoryIds,
  fetchAll = false,
}: {
  categoryIds?: number[];
  fetchAll?: boolean;
}) {
  const enabled = fetchAll || !!categoryIds?.length;
  const { data, isPending, isLoadingError } = useQuery({
    queryKey: [QUERY_KEY_CATEGORIES, categoryIds],
    // Ids take precedence: when both categoryIds and fetchAll are given, just those ids are read.
    queryFn: () => fetchCategories(categoryIds),
    staleTime: HALF_AN_HOUR,
    enabled,
  });
  // A disabled query without data counts as pending, so without the enabled check a caller with no
  // ids would see loading forever.
  return { categories: data ?? [], isLoading: enabled && isPending, hasError: isLoadingError };
}

export function useRegions() {
  const { data, isPending, isLoadingError } = useQuery({
    queryKey: [QUERY_KEY_REGIONS],
    queryFn: () => read(regionDocument()),
    staleTime: HALF_AN_HOUR,
    gcTime: HALF_AN_HOUR,
  });
  return { regions: data ?? [], isLoading: isPending, hasError: isLoadingError };
}

async function fetchPostcodeAreas(): Promise<PostcodeAreaLookup> {
  const areas = await read(postcodeAreaDocument());
  // Turns the list into a lookup by postcode area. If an area occurred twice, the later entry
  // would win.
  return Object.fromEntries(areas.map(area => [area.postcodeArea, area]));
}

export function usePostcodeAreas() {
  const { data, isPending, isLoadingError } = useQuery({
    queryKey: [QUERY_KEY_POSTCODE_AREAS],
    queryFn: fetchPostcodeAreas,
    staleTime: A_DAY,
  });
  return { postcodeAreas: data ?? {}, isLoading: isPending, hasError: isLoadingError };
}

/** Today's standard prices of a category and its types of work. */
export function useCategoryPricing(categoryId: number) {
  const { data, isPending, isLoadingError } = useQuery({
    queryKey: [QUERY_KEY_PRICING, categoryId],
    // The date is taken at each fetch and is not part of the key, so prices are cached by category
    // alone.
    queryFn: async () => (await pricingApi.getPrices({ categoryId, effectiveOn: new Date() })).data,
  });
  return { prices: data?.items ?? [], isLoading: isPending, isError: isLoadingError };
}
