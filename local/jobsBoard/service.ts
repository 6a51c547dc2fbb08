/*
 * Lets a member into the jobs board and takes their interest in jobs: the sign-in route swaps an
 * ID token for a custom token of the board's project, and both interest routes identify the member
 * against that project.
 */
import { shortIdOf } from '../accounts';
import { PROJECTS } from '../addresses';
import { createCustomToken } from '../auth/server';
import { memberByIdToken } from '../bearers';
import { HttpError, type LocalRequest, type Service } from '../http';
import type { Local } from '../local';
import { expressInterest, type Payment } from './interests';

export function createJobsBoard(local: Local): Service {
  const interestBy = (payment: Payment) => async (request: LocalRequest) => {
    const { companyId } = await memberByIdToken(local, request, PROJECTS.jobsBoard);
    const { jobId } = await request.json();
    // A job ID must be a non-empty text without a slash: "job-1" passes, "a/b" gets a 400.
    if (typeof jobId !== 'string' || !/^[^/]+$/.test(jobId)) {
      throw new HttpError(400, 'The body must name a jobId');
    }
    const reason = expressInterest(local.store, companyId, jobId, payment);
    // A reason comes back only on refusal, and goes out both as the message and as a field of the
    // 409.
    if (reason) throw new HttpError(409, reason, { reason });
  };

  return {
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
      ['POST', '/api/express-interest', interestBy('credit')],
      ['POST', '/api/express-interest-ppl', interestBy('per lead')],
    ],
  };
}
