import { captureException } from '@/services/telemetry';
import { boardTradeDocument } from './documents';
import { reportReadFailure } from './readFailures';

jest.mock('@/services/telemetry', () => ({ captureException: jest.fn() }));
// Half-way through a log-out: the jobs board's app is signed out, the main app not yet.
jest.mock('@/services/firebase', () => ({
  getFirebaseUser: (appName?: string) => (appName ? null : { uid: 'member' }),
}));

test.each([
  ['permission-denied', 'jobsBoard', 0],
  ['permission-denied', undefined, 1],
  ['unavailable', 'jobsBoard', 1],
])('"%s" in the app %p files %i reports', (code, appName, reports) => {
  jest.mocked(captureException).mockClear();
  reportReadFailure(Object.assign(new Error(code), { code }), boardTradeDocument(), appName);
  expect(captureException).toHaveBeenCalledTimes(reports);
});
