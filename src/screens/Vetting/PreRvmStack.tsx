/*
 * Builds the native stack that an applicant moves in, with one screen for each entry of
 * preRvmRoutes. The shared stack options come first, then a back arrow and a sign-out button for
 * the header. A route's own options go over these, which is how the landing page drops its arrow.
 */
import { Button } from '@bwk/kit';
import type { ParamListBase } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
  type NativeStackNavigationProp,
} from '@react-navigation/native-stack';
import { StyleSheet } from 'react-native';
import { NavBackIcon } from '@/components';
import { VETTING_LANDING_SCREEN } from '@/config';
import { ScreenLayout, stackScreenOptions } from '@/navigation';
import { useUserEvents } from '@/session';
import { preRvmRoutes } from './routes';

const Stack = createNativeStackNavigator();

/**
 * The arrow function around signOutUser keeps the press event from being passed on as an argument.
 */
function SignOutButton() {
  const { signOutUser } = useUserEvents();
  return (
    <Button
      label="Sign out"
      variant="inverse"
      size="small"
      style={styles.signOut}
      onPress={() => signOutUser()}
    />
  );
}

/**
 * popTo returns to the landing page if it lies in the stack and puts it there otherwise, where a
 * plain step back could have nowhere to go.
 */
const screenOptions = (props: {
  navigation: NativeStackNavigationProp<ParamListBase>;
}): NativeStackNavigationOptions => ({
  ...stackScreenOptions(props),
  // A link may have opened the applicant area with nothing beneath it.
  headerLeft: () => <NavBackIcon onPress={() => props.navigation.popTo(VETTING_LANDING_SCREEN)} />,
  headerRight: SignOutButton,
});

/** The pages of an applicant. */
export function PreRvmStack() {
  return (
    <Stack.Navigator screenOptions={screenOptions} screenLayout={ScreenLayout}>
      {preRvmRoutes.map(({ name, component, options }) => (
        <Stack.Screen key={name} name={name} component={component} options={options} />
      ))}
    </Stack.Navigator>
  );
}

// With its padding the button would cover the title's end on narrow phones.
const styles = StyleSheet.create({ signOut: { paddingHorizontal: 0 } });
