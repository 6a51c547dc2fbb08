import type { QueryDocumentSnapshot } from 'firebase/firestore';
import type { ErrorReportOptions } from '@/services/telemetry';
import type { Filter } from './filter';

/** The stored fields of a document, as they are. */
// biome-ignore lint/suspicious/noExplicitAny: stored fields have no type before a schema has parsed them
export type StoredFields = Record<string, any>;

/** A document of an earlier result, to go on after. */
export type Cursor = QueryDocumentSnapshot;

/** Names a collection or, with `doc`, a document; `sub` goes on below the document. */
export interface PathDescriptor {
  collection: string;
  doc?: string;
  sub?: PathDescriptor;
}

/** Only for the compiler: paths carry no such field. */
declare const holds: unique symbol;

/**
 * A path that knows what its documents hold: reads and the names of written fields follow from it.
 * Only the helpers of `documents.ts` make one.
 */
export interface DocumentPath<T = unknown> extends PathDescriptor {
  readonly [holds]: T;
}

type NamesOf<Fields> = Fields extends unknown ? keyof Fields : never;
type Misspelt<T, Fields> = unknown extends T
  ? never // The data layer itself takes paths of any kind.
  : string extends NamesOf<Fields>
    ? never
    : Exclude<NamesOf<Fields>, keyof T | `${string}.${string}`>;

/** Refuses fields that a `T` doesn't have. Dotted names, values and untyped fields are free. */
export type KnownFields<T, Fields> = [Misspelt<T, Fields>] extends [never]
  ? unknown
  : { noSuchField: Misspelt<T, Fields> };

export interface PaginationOptions {
  orderBy?: string;
  /** Newest first ("desc") when none is given. */
  orderDirection?: 'asc' | 'desc';
  startAfter?: Cursor;
  limit?: number;
}

/** What to read: the argument of every read and hook. */
export interface QueryDescriptor<T = unknown> extends DocumentPath<T> {
  /** All of them must hold. */
  queryFilters?: Filter[];
  compositeFilter?: Filter;
  paginationOptions?: PaginationOptions;
  /** `false` holds a hook idle, for instance while an id of the path isn't known yet. */
  enabled?: boolean;
  /** Tells the items of a list apart: of two with one id the first is shown. */
  uniqueIdFunc?(item: T): string | number;
  /** Goes along with every error report of the hook. */
  sentryContext?: ErrorReportOptions;
}

function segmentsOf({ collection, doc, sub }: PathDescriptor): string[] {
  if (!doc) return [collection];
  // An id from a link or a push could otherwise name another document.
  if (doc.includes('/')) throw new Error('A document id must not contain "/".');
  return [collection, doc, ...(sub ? segmentsOf(sub) : [])];
}

const lacksDocument = ({ doc, sub }: PathDescriptor): boolean =>
  sub !== undefined && (!doc || lacksDocument(sub));

export function documentPath(descriptor: PathDescriptor, message: string): string {
  const segments = segmentsOf(descriptor);
  if (segments.length % 2 !== 0) throw new Error(message);
  return segments.join('/');
}

export function collectionPath(descriptor: PathDescriptor): string {
  // Without the document's id the path would name the collection above.
  if (lacksDocument(descriptor)) {
    throw new Error('A sub-collection needs the id of the document that it belongs to.');
  }
  const segments = segmentsOf(descriptor);
  if (segments.length % 2 === 0) {
    throw new Error('Collection query should contain an odd number of segments!');
  }
  return segments.join('/');
}
