import { indexedDBLocalPersistence, type Persistence } from 'firebase/auth';

export const devicePersistence: Persistence = indexedDBLocalPersistence;
