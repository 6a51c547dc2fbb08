import { createDrawerNavigator } from '@react-navigation/drawer';
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
  useRoute,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentType, useState } from 'react';
import { Text } from 'react-native';
import { useLeaveGuard } from '@/components';
import { setNavigationRef } from '@/navigation';
import { askBeforeLosingWork } from './askBeforeLosingWork';

const Page = () => null;

function Editor() {
  const { params } = useRoute();
  const [text, setText] = useState('');
  const guard = useLeaveGuard({ hasUnsavedWork: text !== '' });
  return (
    <>
      <Text onPress={() => setText('typed')}>
        {`Record ${(params as { id: string }).id}: ${text || 'nothing'}`}
      </Text>
      {guard.isAsking && <Text onPress={guard.stay}>Stay</Text>}
      {guard.isAsking && <Text onPress={guard.discard}>Discard</Text>}
    </>
  );
}

const Drawer = createDrawerNavigator();
const WideWindow = () => (
  <Drawer.Navigator backBehavior="history" UNSTABLE_router={askBeforeLosingWork}>
    <Drawer.Screen name="Jobs" component={Page} />
    <Drawer.Screen name="Reviews" component={Page} />
    <Drawer.Screen name="Editor" component={Editor} />
  </Drawer.Navigator>
);

const Tabs = createDrawerNavigator();
const TabPages = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Jobs" component={Page} />
    <Tabs.Screen name="Reviews" component={Page} />
  </Tabs.Navigator>
);
const Stack = createStackNavigator();
const Phone = () => (
  <Stack.Navigator screenOptions={{ animation: 'none' }} UNSTABLE_router={askBeforeLosingWork}>
    <Stack.Screen name="Tabs" component={TabPages} />
    <Stack.Screen name="Editor" component={Editor} />
  </Stack.Navigator>
);

const navigation = createNavigationContainerRef<ParamListBase>();

async function openEditor(Navigation: ComponentType) {
  await render(
    <NavigationContainer ref={navigation} navigationInChildEnabled>
      <Navigation />
    </NavigationContainer>,
  );
  setNavigationRef(navigation.current!);
  await act(() => navigation.navigate('Editor', { id: '1' }));
}

const openScreen = () => navigation.getCurrentRoute()?.name;

describe.each([
  ['the drawer', WideWindow],
  ['the phone stack', Phone],
])('in %s', (_, Navigation) => {
  test.each([
    ['going back', () => navigation.goBack(), 'Jobs'],
    ['another main screen', () => navigation.navigate('Reviews'), 'Reviews'],
    ['another record', () => navigation.navigate('Editor', { id: '2' }), 'Editor'],
  ])('%s asks, stays or leaves, and asks about nothing else', async (_, leave, destination) => {
    await openEditor(Navigation);
    await fireEvent.press(screen.getByText('Record 1: nothing'));

    await act(leave);
    await fireEvent.press(screen.getByText('Stay'));
    expect(openScreen()).toBe('Editor');
    screen.getByText('Record 1: typed');

    await act(leave);
    await fireEvent.press(screen.getByText('Discard'));
    expect(openScreen()).toBe(destination);
    if (destination === 'Editor') screen.getByText('Record 2: nothing');

    await act(() => navigation.navigate('Editor', { id: '3' }));
    screen.getByText('Record 3: nothing');
    await act(() => navigation.goBack());
    expect(openScreen()).not.toBe('Editor');
  });
});
