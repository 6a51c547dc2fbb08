import {
  createNavigationContainerRef,
  NavigationContainer,
  useRoute,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { ALBUM_SCREEN } from '@/config';
import { useLeaveFor } from './useLeaveFor';

const Stack = createStackNavigator();
const Empty = () => null;
jest.useFakeTimers();
let finishSave = () => {};

function Form() {
  const leaveFor = useLeaveFor();
  finishSave = () => leaveFor(ALBUM_SCREEN, { albumId: 'Baths' });
  return null;
}

const FormScreen = () => <Form key={JSON.stringify(useRoute().params)} />;

const navigation = createNavigationContainerRef<Record<string, object | undefined>>();
const routes = () => navigation.getRootState()?.routes.map(({ name }) => name);

beforeEach(async () => {
  const initialState = { index: 1, routes: [{ name: 'Home' }, { name: 'Form' }] };
  await render(
    <NavigationContainer ref={navigation} initialState={initialState}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="Home" component={Empty} />
        <Stack.Screen name="Form" component={FormScreen} />
        <Stack.Screen name="Chat" component={Empty} />
        <Stack.Screen name={ALBUM_SCREEN} component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
});

test('a save that ends beneath another screen leads on when the member is back', async () => {
  await act(async () => navigation.navigate('Chat'));
  await act(async () => finishSave());
  expect(routes()).toEqual(['Home', 'Form', 'Chat']);

  await act(async () => navigation.goBack());
  expect(routes()).toEqual(['Home', ALBUM_SCREEN]);
});

test('a save leads nowhere once a link has opened another record in its screen', async () => {
  const finishFirst = finishSave;
  await act(async () => {
    navigation.navigate('Form', { id: 2 });
    // A link that has waited for the save opens in the same moment: nothing is drawn yet.
    finishFirst();
  });
  await act(async () => finishFirst());
  expect(routes()).toEqual(['Home', 'Form']);
});
