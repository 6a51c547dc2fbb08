import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { unauthenticatedRoutes } from '@/screens/Welcome/routes';
import { ScreenLayout } from './ScreenLayout';
import { stackScreenOptions } from './stackScreenOptions';

const Stack = createNativeStackNavigator();

export function UnauthenticatedStack() {
  return (
    <Stack.Navigator screenOptions={stackScreenOptions} screenLayout={ScreenLayout}>
      {unauthenticatedRoutes.map(({ name, component, options }) => (
        <Stack.Screen key={name} name={name} component={component} options={options} />
      ))}
    </Stack.Navigator>
  );
}
