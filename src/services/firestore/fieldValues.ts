import { collection, deleteField, doc } from 'firebase/firestore';
import { getFirestoreForApp } from '@/services/firebase';

export {
  arrayRemove,
  arrayUnion,
  deleteField,
  serverTimestamp,
} from 'firebase/firestore';

/** The delete-field value, for a field whose type says that it holds a plain value. */
// biome-ignore lint/suspicious/noExplicitAny: it stands in for a value of any type
export const deleteFieldAsType = (): any => deleteField();

/** A new document id; nothing is written. */
export const generateId = (collectionName: string, appName?: string) =>
  doc(collection(getFirestoreForApp(appName), collectionName)).id;
