/*
 * Runs real paths through the generated links and the wrapped router, then goes back once and
 * checks what shows, for the stack and for the drawer.
 */
import { CommonActions, DrawerRouter, StackRouter } from '@react-navigation/native';
import { MainNavigationType, type NavigationFlags } from '@/navigation';
import { createNavigationLinks } from '../routeRegistry/NavigationLinksContextProvider';
import { withWayBack } from './withWayBack';

const { BOTTOM_TABS, DRAWER } = MainNavigationType;

// From jobs/7 the stack goes back to the tabs with Jobs nested in them, while the drawer goes
// straight to Jobs. Undefined in the third column means that there is no way back, in the last
// that no nested screen is expected.
it.each([
  [BOTTOM_TABS, 'jobs/7', 'BottomTabNavigation', 'Jobs'],
  [BOTTOM_TABS, 'accreditations/7', 'Accreditations', undefined],
  [BOTTOM_TABS, 'insurance', 'BottomTabNavigation', undefined],
  [DRAWER, 'jobs/7', 'Jobs', undefined],
  [DRAWER, 'jobs', undefined, undefined],
  [DRAWER, 'insurance', undefined, undefined],
])('leads back, in the %s, from %s to: %s %s', (type, path, expected, expectedTab) => {
  const links = createNavigationLinks(type, {} as NavigationFlags, true);
  const names = [...links.mainRoutes, ...links.globalRoutes].map(({ name }) => name);
  // The main routes come first in `names`. The stack holds them inside its tabs screen, so the
  // first five give way to that one name.
  const options = {
    routeNames: type === DRAWER ? names : ['BottomTabNavigation', ...names.slice(5)],
    routeParamList: {},
    routeGetIdList: {},
  };
  const router = (type === DRAWER ? DrawerRouter : StackRouter)({ backBehavior: 'history' });
  const { getRehydratedState } = withWayBack(router as ReturnType<typeof StackRouter>, links);

  const { getStateFromPath, config } = links.linkingOptions!;
  const opened = getRehydratedState!(getStateFromPath(path, config) as never, options);
  // Where a screen is opened on top of its list, its route is passed on whole as the payload, so
  // the path must survive that step.
  expect(opened.routes[opened.index]?.path).toBe(path);
  const back = router.getStateForAction(opened as never, CommonActions.goBack(), options);
  const shown = back?.routes[back.index ?? 0];
  expect(shown?.name).toBe(expected);
  // A browser would look for a path without it beneath the one that was open.
  expect(shown?.path?.[0] ?? '/').toBe('/');
  expect(shown?.state?.routes[0]?.name).toBe(expectedTab);
});
