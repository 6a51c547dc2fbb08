/*
 * Builds the tab navigator from the member's main routes and hands its state to BottomTabBar for
 * drawing. A route's name serves as its title, and so becomes the caption and the source of the
 * icon in the bar.
 */
import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { INSIGHTS_SCREEN, JOBS_SCREEN } from '@/config';
import { ScreenLayout, useNavigationLinks } from '@/navigation';
import { useFetchShouldShowInsights } from '../routeRegistry/initialTab';
import { useBadges } from '../tracking/useBadges';
import { BottomTabBar } from './BottomTabBar';

const Tabs = createBottomTabNavigator();

/** The first screen of the phone stack: the main entries as tabs. */
export function BottomTabNavigation() {
  const { mainRoutes, isJobsBoardEnabled } = useNavigationLinks();
  const { getBadgeByScreen } = useBadges();
  const shouldShowInsights = useFetchShouldShowInsights();

  // The navigator reads its initial route only when it builds its first state, so it waits until
  // the answer is known; a later answer would no longer change the tab that opens.
  if (shouldShowInsights === undefined) return null;
  return (
    <Tabs.Navigator
      initialRouteName={shouldShowInsights ? INSIGHTS_SCREEN : JOBS_SCREEN}
      backBehavior="history"
      screenOptions={{ headerShown: false, tabBarHideOnKeyboard: true }}
      screenLayout={ScreenLayout}
      tabBar={(props: BottomTabBarProps) => (
        <BottomTabBar {...props} isJobsBoardEnabled={isJobsBoardEnabled} />
      )}
    >
      {mainRoutes.map(({ name, component }) => (
        <Tabs.Screen
          key={name}
          name={name}
          component={component}
          options={{
            title: name,
            tabBarBadge: getBadgeByScreen(name),
            tabBarAccessibilityLabel: `${name} tab`,
          }}
        />
      ))}
    </Tabs.Navigator>
  );
}
