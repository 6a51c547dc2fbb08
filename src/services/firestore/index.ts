export { getHookState } from '@/config';
export { TimestampInstance, timestampFromDate, timestampNow } from '@/schemas/timestamps';
export { FirebaseAdditionalAppName } from '@/services/firebase';
export { FirestoreCollection } from './collections';
export type {
  Cursor,
  DocumentPath,
  KnownFields,
  PaginationOptions,
  PathDescriptor,
  QueryDescriptor,
  StoredFields,
} from './descriptor';
export * from './documents';
export {
  arrayRemove,
  arrayUnion,
  deleteField,
  deleteFieldAsType,
  generateId,
  serverTimestamp,
} from './fieldValues';
export { Filter } from './filter';
export { getCollectionWithSchema } from './getCollectionWithSchema';
export { isSameValue } from './isSameValue';
export {
  type CollectionResult,
  countDocs,
  type DocumentSnapshot,
  getCollection,
  getSingleDoc,
  mergeLater,
  onCollectionSnapshot,
  onDocumentSnapshot,
  updateLater,
} from './operations';
export { DamagedDocumentError } from './parseFields';
export { stripUndefined } from './stripUndefined';
export {
  type DocumentTransaction,
  deleteConfirmed,
  runTransaction,
  setConfirmed,
  updateConfirmed,
} from './transactions';
export { updateListEntry } from './updateListEntry';
export { useFirestoreCollection } from './useFirestoreCollection';
export { useFirestoreDocument } from './useFirestoreDocument';
export { useFirestoreDocumentOnce } from './useFirestoreDocumentOnce';
export { type PagedList, usePagedList } from './usePagedList';
