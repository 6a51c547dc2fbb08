import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';

const TopTabs = createMaterialTopTabNavigator();

/** The one top-tab navigator of the app; its tabs are `TopTabsScreen`s. */
export const TopTabNavigation = TopTabs.Navigator;
export const TopTabsScreen = TopTabs.Screen;
