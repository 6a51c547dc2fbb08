/*
 * Sets up the phone's stack, with the tab navigator as its first screen and the member's other
 * routes opening above it, and adapts the stack's router in three ways.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { BOTTOM_TABS_SCREEN } from '@/config';
import { ScreenLayout, stackScreenOptions, useNavigationLinks } from '@/navigation';
import { askBeforeLosingWork } from '../unsavedWork/askBeforeLosingWork';
import { BottomTabNavigation } from './BottomTabNavigation';
import { withoutSecondCopies } from './withoutSecondCopies';
import { withWayBack } from './withWayBack';

const Stack = createNativeStackNavigator();

/** The tabs, and every other screen on top of them. */
export function MobileNavigation() {
  const links = useNavigationLinks();

  // The order of the spreads matters: `askBeforeLosingWork` wraps the router that already returns
  // to earlier screens, and `withWayBack` comes last so that its `getRehydratedState` wins. It
  // gets the plain router, so opening a link passes through neither of the other two.
  return (
    <Stack.Navigator
      initialRouteName={BOTTOM_TABS_SCREEN}
      screenOptions={stackScreenOptions}
      screenLayout={ScreenLayout}
      UNSTABLE_router={router => ({
        ...askBeforeLosingWork({ ...router, ...withoutSecondCopies(router) }),
        ...withWayBack(router, links),
      })}
    >
      <Stack.Screen
        name={BOTTOM_TABS_SCREEN}
        component={BottomTabNavigation}
        options={{ headerShown: false }}
      />
      {links.globalRoutes.map(({ name, component, options }) => (
        <Stack.Screen key={name} name={name} component={component} options={options} />
      ))}
    </Stack.Navigator>
  );
}
