import { config } from '@/config';
import { firebaseSource } from './firebaseSource';
import { localSource } from './localSource';
import type { RemoteConfigSource } from './types';

export const source: RemoteConfigSource = config.localServicesUrl ? localSource : firebaseSource;
