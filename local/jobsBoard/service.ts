import { shortIdOf } from '../accounts';
import { PROJECTS } from '../addresses';
import { createCustomToken } from '../auth/server';
import { memberByIdToken } from '../bearers';
import type { Service } from '../http';
import type { Local } from '../local';

export const createJobsBoard = (local: Local): Service => ({
  name: 'jobs-board',
  path: '/jobs-board',
  routes: [
    [
      'GET',
      '/api/auth',
      async request => {
        const { uid, companyId } = await memberByIdToken(local, request);
        const claims = {
          'bwk.org': { [companyId]: 'active' },
          shortId: shortIdOf(companyId),
        };
        return { token: createCustomToken(PROJECTS.jobsBoard, uid, claims) };
      },
    ],
  ],
});
