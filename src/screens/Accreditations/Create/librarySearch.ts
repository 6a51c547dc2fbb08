import Fuse from 'fuse.js';
import type { Accreditation } from '@/schemas';

const MIN_SEARCH_LENGTH = 2;

export interface SearchResult {
  entry: Accreditation;
  /** The name, with bold markers around what matched. */
  label: string;
}

const makeBold = (text: string) => `**${text}**`;

/** The ranges ascend, and include their end. */
export function highlightMatches(text: string, ranges: readonly (readonly [number, number])[]) {
  let marked = '';
  let position = 0;
  for (const [start, end] of ranges) {
    // A long search is matched in pieces, whose ranges can repeat.
    if (start < position) continue;
    marked += text.slice(position, start) + makeBold(text.slice(start, end + 1));
    position = end + 1;
  }
  return marked + text.slice(position);
}

/** Searches the accreditations that are still offered, forgiving misspelling. */
export function createLibrarySearch(library: Accreditation[]) {
  const offered = library.filter(({ isDeleted }) => !isDeleted);
  const matcher = new Fuse(offered, {
    keys: ['name'],
    threshold: 0.3,
    minMatchCharLength: MIN_SEARCH_LENGTH,
    includeMatches: true,
    // The last word of a long name counts as much as the first.
    ignoreLocation: true,
  });

  return (text: string): SearchResult[] =>
    text.length < MIN_SEARCH_LENGTH
      ? offered.map(entry => ({ entry, label: entry.name }))
      : matcher.search(text).map(({ item, matches = [] }) => ({
          entry: item,
          label: highlightMatches(
            item.name,
            matches.flatMap(({ indices }) => indices),
          ),
        }));
}
