/*
 * Drives view tracking with two fake navigation containers and compares the names passed to
 * `startView`. Switching containers without stopping the first shows that only the latest one
 * counts.
 */
import { startTrackingViews, stopTrackingViews } from './monitoring';
import { sinks } from './sinks';

function createContainer(name: string) {
  const listeners = new Set<() => void>();
  let route = { key: `${name}-1`, name };
  return {
    getCurrentRoute: () => route,
    addListener(_event: string, listener: () => void) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    open(next: typeof route) {
      route = next;
      for (const listener of listeners) listener();
    },
  };
}

it('starts a view for each new route of the one container that it tracks', () => {
  const first = createContainer('Jobs');
  const second = createContainer('Welcome');
  startTrackingViews(first as never);
  first.open({ key: 'a', name: 'Job Details' });
  // The key is unchanged, so no second view starts.
  first.open({ key: 'a', name: 'Job Details' });
  startTrackingViews(second as never);
  // The first container lost its listener when the second took over, so `Photos` is absent below.
  first.open({ key: 'b', name: 'Photos' });
  // Stopping a container that is no longer tracked must leave the second one's tracking alone.
  stopTrackingViews(first as never);
  second.open({ key: 'c', name: 'Reviews' });
  stopTrackingViews(second as never);
  second.open({ key: 'd', name: 'More' });

  expect(jest.mocked(sinks.datadog.startView).mock.calls.map(([, name]) => name)).toEqual([
    'Jobs',
    'Job Details',
    'Welcome',
    'Reviews',
  ]);
});
