import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Text } from 'react-native';
import { stackScreenOptions } from './stackScreenOptions';

const Stack = createNativeStackNavigator();

function Menu() {
  const { navigate } = useNavigation<{ navigate: (name: string) => void }>();
  return <Text onPress={() => navigate('Insurance')}>Open</Text>;
}

const Insurance = () => null;

it('takes the screen reader to a new screen once that is in place, and leaves it alone there', async () => {
  const call = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockReturnValue();
  await render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={stackScreenOptions}>
        <Stack.Screen name="More" component={Menu} />
        <Stack.Screen name="Insurance" component={Insurance} options={{ title: '' }} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await fireEvent.press(screen.getByText('Open'));
  const title = screen.getByRole('header', { name: 'Insurance' });
  expect(call).not.toHaveBeenCalled();

  await fireEvent(title, 'appear');
  await fireEvent(title, 'appear');
  expect(call.mock.calls).toEqual([[expect.anything(), 'focus']]);
});
