import { logKinesisEvent } from '@/services/telemetry/logEvent';
import { navigationTracking } from './navigationTracking';

jest.mock('@/services/telemetry/logEvent', () => ({
  ...jest.requireActual('@/services/telemetry/logEvent'),
  logKinesisEvent: jest.fn(),
}));

const screens = { Insights: 'insights', 'Job Details': 'jobs/:id' };

function createContainer() {
  let route: { key: string; name: string; params?: object } = { key: '', name: '' };
  const container = {
    getCurrentRoute: () => route,
    getRootState: () => ({ index: 0, routes: [route], routeNames: [], key: '', type: 'stack' }),
  };
  const tracking = navigationTracking({ current: container as never }, screens);
  return {
    open(name: string, params?: object) {
      route = { key: name, name, params };
      tracking.onStateChange();
    },
    start(name: string) {
      route = { key: name, name };
      tracking.onReady();
    },
  };
}

it('reports a page when its name changes, with the page before it and the campaign', () => {
  const first = createContainer();
  first.start('Insights');
  first.open('Job Details', { id: '7', utm_source: 'mail', utm_medium: 3, tok: 'secret' });
  first.open('Job Details', { id: '8' });
  // After a time offline there is a new container.
  createContainer().start('Insights');

  expect(jest.mocked(logKinesisEvent).mock.calls).toEqual([
    ['page_view', { currentPath: '/insights' }],
    [
      'page_view',
      {
        currentPath: '/jobs/7',
        previousPath: '/insights',
        queryParams: { utm_source: 'mail' },
      },
    ],
    ['page_view', { currentPath: '/insights' }],
  ]);
});
