import { Button } from '@bwk/kit';
import type { ParamListBase } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
  type NativeStackNavigationProp,
} from '@react-navigation/native-stack';
import { ScreenLayout } from '@/navigation/ScreenLayout';
import { stackScreenOptions } from '@/navigation/stackScreenOptions';
import { useUserEvents } from '@/session';
import { preRvmRoutes } from './routes';

const Stack = createNativeStackNavigator();

function SignOutButton() {
  const { signOutUser } = useUserEvents();
  return <Button label="Sign out" variant="inverse" size="small" onPress={() => signOutUser()} />;
}

const screenOptions = (props: {
  navigation: NativeStackNavigationProp<ParamListBase>;
}): NativeStackNavigationOptions => ({
  ...stackScreenOptions(props),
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
