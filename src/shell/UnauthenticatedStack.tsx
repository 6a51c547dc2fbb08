import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ScreenLayout, stackScreenOptions } from '@/navigation';
import { unauthenticatedRoutes } from '@/screens/Welcome/routes';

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
