import {
  and,
  collection,
  doc,
  type Firestore,
  getCountFromServer,
  getDoc,
  getDocsFromServer,
  limit,
  onSnapshot,
  orderBy,
  type Query,
  type QueryDocumentSnapshot,
  type QueryNonFilterConstraint,
  query,
  setDoc as sdkSetDoc,
  updateDoc as sdkUpdateDoc,
  startAfter,
} from 'firebase/firestore';
import { getFirestoreForApp } from '@/services/firebase';
import { REQUEST_TIME_LIMIT, WRITE_TIME_LIMIT, withTimeLimit } from '@/services/http';
import {
  type Cursor,
  collectionPath,
  type DocumentPath,
  documentPath,
  type KnownFields,
  type PaginationOptions,
  type PathDescriptor,
  type QueryDescriptor,
  type StoredFields,
} from './descriptor';
import { toConstraint } from './filter';
import { isSameValue } from './isSameValue';

export interface CollectionResult<T = StoredFields> {
  empty: boolean;
  size: number;
  data(): T[];
  /** The cursor for the next page. */
  last?: Cursor;
}

export interface DocumentSnapshot {
  exists: boolean;
  data(): StoredFields | undefined;
}

export interface Listener<Snapshot> {
  onNext(snapshot: Snapshot): void;
  onError(error: Error): void;
}

export type WriteDescriptor<T, Fields> = DocumentPath<T> &
  KnownFields<T, Fields> & {
    /** Plain fields; the field values of this module are allowed. */
    document: Fields;
  };

// Until the server has dated a fresh write, the device's own time stands in.
const readOptions = { serverTimestamps: 'estimate' } as const;

const toFields = (snapshot: QueryDocumentSnapshot): StoredFields => ({
  ...snapshot.data(readOptions),
  _documentId: snapshot.id,
});

function toCollectionResult(
  docs: QueryDocumentSnapshot[],
  fieldsOf: (snapshot: QueryDocumentSnapshot) => StoredFields = toFields,
): CollectionResult {
  const data = docs.map(fieldsOf);
  return { empty: docs.length === 0, size: docs.length, data: () => data, last: docs.at(-1) };
}

function filteredQuery(firestore: Firestore, descriptor: QueryDescriptor): Query {
  const { queryFilters = [], compositeFilter } = descriptor;
  const filters = compositeFilter ? [...queryFilters, compositeFilter] : queryFilters;
  const reference = collection(firestore, collectionPath(descriptor));
  return filters.length > 0 ? query(reference, and(...filters.map(toConstraint))) : reference;
}

function paginationConstraints(options: PaginationOptions): QueryNonFilterConstraint[] {
  const constraints: QueryNonFilterConstraint[] = [];
  if (options.orderBy) constraints.push(orderBy(options.orderBy, options.orderDirection ?? 'desc'));
  if (options.startAfter) constraints.push(startAfter(options.startAfter));
  if (options.limit) constraints.push(limit(options.limit));
  return constraints;
}

const buildQuery = (descriptor: QueryDescriptor, appName?: string) =>
  query(
    filteredQuery(getFirestoreForApp(appName), descriptor),
    ...paginationConstraints(descriptor.paginationOptions ?? {}),
  );

/** The client would wait for good while the connection is open but silent. */
const answered = <R>(read: Promise<R>) => withTimeLimit('A read', REQUEST_TIME_LIMIT, read);

export async function getSingleDoc(
  descriptor: DocumentPath,
  appName?: string,
): Promise<StoredFields | undefined> {
  const path = documentPath(descriptor, 'You need to provide a document to retrieve it.');
  const snapshot = await answered(getDoc(doc(getFirestoreForApp(appName), path)));
  return snapshot.exists() ? toFields(snapshot) : undefined;
}

export async function getCollection(
  descriptor: QueryDescriptor,
  appName?: string,
): Promise<CollectionResult> {
  const snapshot = await answered(getDocsFromServer(buildQuery(descriptor, appName)));
  return toCollectionResult(snapshot.docs);
}

/** Counted by the server; a limit doesn't cap it. */
export async function countDocs(descriptor: QueryDescriptor, appName?: string): Promise<number> {
  const matching = filteredQuery(getFirestoreForApp(appName), descriptor);
  const snapshot = await answered(getCountFromServer(matching));
  return snapshot.data().count;
}

export function onDocumentSnapshot(
  { onNext, onError, ...descriptor }: PathDescriptor & Listener<DocumentSnapshot>,
  appName?: string,
): () => void {
  const path = documentPath(
    descriptor,
    'Document query should contain an even number of segments!',
  );
  let previous: DocumentSnapshot | undefined;
  return onSnapshot(
    doc(getFirestoreForApp(appName), path),
    { includeMetadataChanges: true },
    snapshot => {
      // Only the server knows that there is no document: without a network the client just lacks it.
      if (!snapshot.exists() && snapshot.metadata.fromCache) return;
      const fields = snapshot.exists() ? toFields(snapshot) : undefined;
      // The client also calls when the server merely confirms a write.
      if (previous && isSameValue(previous.data(), fields)) return;
      previous = { exists: snapshot.exists(), data: () => fields };
      onNext(previous);
    },
    onError,
  );
}

export function onCollectionSnapshot(
  { onNext, onError, ...descriptor }: QueryDescriptor & Listener<CollectionResult>,
  appName?: string,
): () => void {
  // An unchanged document keeps its fields object, so that a change costs only what it touches.
  const fieldsById = new Map<string, StoredFields>();
  let isKnown = false;
  return onSnapshot(
    buildQuery(descriptor, appName),
    { includeMetadataChanges: true },
    snapshot => {
      const changes = snapshot.docChanges();
      for (const { type, doc: changed } of changes) {
        if (type === 'removed') fieldsById.delete(changed.id);
        else fieldsById.set(changed.id, toFields(changed));
      }
      // Before the server has answered, the client gives the few documents that it happens to hold.
      if (!isKnown && snapshot.metadata.fromCache) return;
      if (isKnown && changes.length === 0) return;
      isKnown = true;
      onNext(toCollectionResult(snapshot.docs, ({ id }) => fieldsById.get(id)!));
    },
    onError,
  );
}

/** Without a network the client holds a write back for good. One that fails here may still arrive. */
export const confirmed = <R>(write: Promise<R>) =>
  withTimeLimit('A write', WRITE_TIME_LIMIT, write);

/** Merges: fields that aren't named stay, also inside maps. Creates the document when there is none. */
export function mergeLater<T, Fields extends StoredFields>(
  write: WriteDescriptor<T, Fields>,
  appName?: string,
) {
  const path = documentPath(write, 'You need to provide a document reference to set it.');
  return confirmed(
    sdkSetDoc(doc(getFirestoreForApp(appName), path), write.document, { merge: true }),
  );
}

/** Replaces each named field whole, maps included. Fails when there is no document. */
export function updateLater<T, Fields extends StoredFields>(
  write: WriteDescriptor<T, Fields>,
  appName?: string,
) {
  const path = documentPath(write, 'You need to provide a document to update it.');
  return confirmed(sdkUpdateDoc(doc(getFirestoreForApp(appName), path), write.document));
}
