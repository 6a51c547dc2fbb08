import type { ComponentType } from 'react';
import { fetchCustomAuthToken } from '@/api';
import { SecondaryFirebaseAppLoaderHOC } from '@/components';
import { FirebaseAdditionalAppName } from '@/services/firebase';

/** A screen that waits until the jobs board's Firebase app is signed in. */
export const withJobsBoard = (Screen: ComponentType) =>
  SecondaryFirebaseAppLoaderHOC(Screen, FirebaseAdditionalAppName.JOBS_BOARD, fetchCustomAuthToken);
