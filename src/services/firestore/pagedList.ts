import type { Cursor, QueryDescriptor, StoredFields } from './descriptor';
import { isSameValue } from './isSameValue';
import type { News } from './openLists';
import type { CollectionResult } from './operations';
import { belongsTo, comparePlaces } from './queryRules';

/** What is known of a list: everything down to `end` or, without one, the whole list. */
export interface KnownPart {
  documents: StoredFields[];
  /** The last document that was read, as it was then. */
  end?: { cursor: Cursor; fields: StoredFields };
}

/** A page that isn't full is the last one. */
function endOf(page: CollectionResult, limit = Number.POSITIVE_INFINITY): KnownPart['end'] {
  const fields = page.data().at(-1);
  return page.last && fields && page.size >= limit ? { cursor: page.last, fields } : undefined;
}

/** The list with its first page as it is now. What that has pushed off the page stays behind it. */
export function withFirstPage(
  query: QueryDescriptor,
  { documents, end }: KnownPart,
  page: CollectionResult,
): KnownPart {
  const first = page.data();
  const pageEnd = endOf(page, query.paginationOptions?.limit);
  if (!pageEnd) return { documents: first };

  const rest = documents.filter(fields => comparePlaces(query, pageEnd.fields, fields) < 0);
  // After a page of nothing but new documents there may be more of them, before those known.
  const isGapPossible = rest.length === documents.length;
  if (rest.length === 0 || isGapPossible) return { documents: first, end: pageEnd };
  return { documents: [...first, ...rest], end };
}

/** The list with the page that follows its end. */
export const withNextPage = (
  { documents }: KnownPart,
  page: CollectionResult,
  limit?: number,
): KnownPart => ({ documents: [...documents, ...page.data()], end: endOf(page, limit) });

/** The list with some documents as they are now: in their places, or gone from it. */
export function withNews(query: QueryDescriptor, known: KnownPart, news: News): KnownPart {
  const { end } = known;
  // Beyond the end it comes with its page.
  const isListed = (fields: StoredFields) =>
    belongsTo(query, fields) && !(end && comparePlaces(query, end.fields, fields) < 0);

  let { documents } = known;
  for (const [id, fields] of news) {
    const before = documents.find(({ _documentId }) => _documentId === id);
    const now = fields && isListed(fields) ? fields : undefined;
    if (isSameValue(before, now)) continue;
    documents = documents.filter(other => other !== before);
    if (!now) continue;
    const next = documents.findIndex(other => comparePlaces(query, now, other) < 0);
    documents.splice(next < 0 ? documents.length : next, 0, now);
  }
  return documents === known.documents ? known : { documents, end };
}
