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
export {
  type CollectionResult,
  countDocs,
  type DocumentSnapshot,
  type DocumentTransaction,
  deleteConfirmed,
  deleteDoc,
  getCollection,
  getSingleDoc,
  mergeLater,
  onCollectionSnapshot,
  onDocumentSnapshot,
  runTransaction,
  setConfirmed,
  updateConfirmed,
  updateLater,
} from './operations';
export { DamagedDocumentError } from './parseFields';
export { stripUndefined } from './stripUndefined';
export { updateListEntry } from './updateListEntry';
export { useEnoughRows } from './useEnoughRows';
export { useFirestoreCollection } from './useFirestoreCollection';
export { useFirestoreDocument } from './useFirestoreDocument';
export { useFirestoreDocumentOnce } from './useFirestoreDocumentOnce';
