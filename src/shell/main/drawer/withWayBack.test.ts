/*
 * Checks that a screen opened by a link goes back to the first screen of its group, and nowhere if
 * it has no group or is that first screen itself.
 */
import { CommonActions, DrawerRouter } from '@react-navigation/native';
import { withWayBack } from './withWayBack';

it.each([
  ['Job Details', 'Jobs'],
  ['Jobs', undefined],
  ['Insurance', undefined],
])('leads back from a %s that was opened by a link to: %s', (name, expected) => {
  const options = {
    routeNames: ['Jobs', 'Insights', 'Job Details', 'Insurance'],
    routeParamList: {},
    routeGetIdList: {},
  };
  const router = DrawerRouter({ backBehavior: 'history' });
  const { getRehydratedState } = withWayBack(router, screen =>
    screen.startsWith('Job') ? 'Jobs' : undefined,
  );
  const opened = getRehydratedState!(
    { index: 1, routes: [{ name: 'Insights' }, { name }] },
    options,
  );
  // The plain router goes back by the history that was added; it gives null when there is nothing
  // to return to.
  const back = router.getStateForAction(opened, CommonActions.goBack(), options);
  expect(back?.routes[back.index ?? 0]?.name).toBe(expected);
});
