import { selectEnvironment } from '@/config/environments';
import {
  IDENTITY_CLIENT_ID,
  IDENTITY_REDIRECT_PATH,
  PORTS,
  PROJECTS,
  STORAGE_BUCKET,
} from './addresses';

jest.mock('expo/virtual/env', () => ({ env: {} }));
jest.mock('@/config/scriptUrl', () => ({ scriptUrl: undefined }));

it('serves where the app looks for the local services', () => {
  const config = selectEnvironment('');
  expect(config).toMatchObject({
    apiBaseUrl: `http://localhost:${PORTS.trades}`,
    localServicesUrl: `http://localhost:${PORTS.services}`,
    firestoreRestUrl: `http://localhost:${PORTS.firestore}`,
    identityServerClientId: IDENTITY_CLIENT_ID,
    identityServerRedirectPath: IDENTITY_REDIRECT_PATH,
    firebaseConfig: { projectId: PROJECTS.main, storageBucket: STORAGE_BUCKET },
    jobsBoardFirebaseConfig: { projectId: PROJECTS.jobsBoard },
    campaignsFirebaseConfig: { projectId: PROJECTS.campaigns },
  });
});
