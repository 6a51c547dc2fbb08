/*
 * Sets up the navigator of wide windows, with the main routes, the member's other routes and a
 * permanent menu in one drawer. Main screens hide the navigator's header; the others get a layout
 * that renders nothing while they are out of focus. The menu's width is read once per render and
 * given both to the drawer and to the kit, so the two agree.
 */
import { useTellSideMenuWidth } from '@bwk/kit/overlay';
import {
  createDrawerNavigator,
  type DrawerNavigationOptions,
  type DrawerNavigationProp,
} from '@react-navigation/drawer';
import { type ParamListBase, useIsFocused } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { NavBackIcon } from '@/components';
import { INSIGHTS_SCREEN, JOBS_SCREEN } from '@/config';
import { HeaderTitle, ScreenLayout, useNavigationLinks } from '@/navigation';
import { useFetchShouldShowInsights } from '../../routeRegistry/initialTab';
import { askBeforeLosingWork } from '../../unsavedWork/askBeforeLosingWork';
import { useMenuWidth } from '../useMenuWidth';
import { withWayBack } from '../withWayBack';
import { DrawerContent } from './DrawerContent';

const Drawer = createDrawerNavigator();

/**
 * Shared by the whole drawer, though the main screens hide the header. A screen with no history
 * behind it can't go back, so its button leads to the insights instead.
 */
const screenOptions = ({
  navigation,
}: {
  navigation: DrawerNavigationProp<ParamListBase>;
}): DrawerNavigationOptions => ({
  drawerType: 'permanent',
  headerTitleAlign: 'center',
  // A long title gives way to the buttons beside it.
  headerTitleContainerStyle: { flexShrink: 1, marginHorizontal: 56 },
  headerTitle: ({ children }) => <HeaderTitle numberOfLines={1}>{children}</HeaderTitle>,
  headerLeft: () => (
    <NavBackIcon
      onPress={() =>
        navigation.canGoBack() ? navigation.goBack() : navigation.navigate(INSIGHTS_SCREEN)
      }
    />
  ),
});

/** Other screens than the main ones start afresh whenever the member comes to them. */
function GlobalScreenLayout({ children }: PropsWithChildren) {
  // Rendering null unmounts the screen's content as soon as focus leaves, and its local state goes
  // with it. The group's layout replaces the navigator's, so ScreenLayout has to be put in here
  // again.
  return useIsFocused() ? <ScreenLayout>{children}</ScreenLayout> : null;
}

// A layout is called as a plain function, outside its screen: a hook in it would ask the drawer.
const globalScreenLayout = ({ children }: PropsWithChildren) => (
  <GlobalScreenLayout>{children}</GlobalScreenLayout>
);

/** The main navigation of wide windows: every screen opens beside a menu that stays. */
export function DrawerNavigation() {
  const links = useNavigationLinks();
  const shouldShowInsights = useFetchShouldShowInsights();
  const menuWidth = useMenuWidth();
  // Must stay above the early return, as hooks have to run in the same order on every render.
  useTellSideMenuWidth(menuWidth);

  // The initial route counts only for the navigator's first state, so nothing mounts before the
  // answer is there.
  if (shouldShowInsights === undefined) return null;
  // `withWayBack` is spread last so that its `getRehydratedState` is the one used. The stack's
  // `withoutSecondCopies` has no place here, because a drawer holds one route for each screen
  // anyway.
  return (
    <Drawer.Navigator
      initialRouteName={shouldShowInsights ? INSIGHTS_SCREEN : JOBS_SCREEN}
      backBehavior="history"
      screenOptions={props => ({
        ...screenOptions(props),
        drawerStyle: { width: menuWidth, display: menuWidth ? 'flex' : 'none' },
      })}
      screenLayout={ScreenLayout}
      drawerContent={props => <DrawerContent {...props} />}
      UNSTABLE_router={router => ({
        ...askBeforeLosingWork(router),
        ...withWayBack(router, links),
      })}
    >
      {links.mainRoutes.map(({ name, component }) => (
        <Drawer.Screen
          key={name}
          name={name}
          component={component}
          options={{ headerShown: false, title: name }}
        />
      ))}
      <Drawer.Group screenLayout={globalScreenLayout}>
        {links.globalRoutes.map(({ name, component, options }) => (
          <Drawer.Screen
            key={name}
            name={name}
            component={component}
            options={options as DrawerNavigationOptions}
          />
        ))}
      </Drawer.Group>
    </Drawer.Navigator>
  );
}
