import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createContext, useContext, useRef } from 'react';
import { Text } from 'react-native';
import { logEvent } from '@/services/telemetry';
import { CancelChangesModal, type LeaveGuard } from './CancelChangesModal';

jest.mock('@/services/telemetry', () => ({
  ...jest.requireActual('@/services/telemetry/vocabulary'),
  logEvent: jest.fn(),
}));

const Stack = createStackNavigator();
const page = (name: string) => () => <Text>{name}</Text>;
const Home = page('Home page');
const Insights = page('Insights page');

const HasDataChanged = createContext(false);

/** It draws a back button of its own. */
function Form() {
  const guard = useRef<LeaveGuard>(null);
  return (
    <>
      <Text onPress={() => guard.current?.goBack()}>Back</Text>
      <CancelChangesModal
        ref={guard}
        hasDataChanged={useContext(HasDataChanged)}
        parentScreenName="form"
      />
    </>
  );
}

/** Photos are on their way, and a caption is half written. */
const Album = () => (
  <>
    <CancelChangesModal hasDataChanged parentScreenName="album" modalTitle="Stop the upload?" />
    <CancelChangesModal hasDataChanged parentScreenName="caption" modalTitle="Drop the caption?" />
  </>
);

async function openForm(hasDataChanged: boolean, routes = ['Home', 'Form']) {
  const navigation = createNavigationContainerRef<Record<string, undefined>>();
  const state = { index: routes.length - 1, routes: routes.map(name => ({ name })) };
  const app = (hasWork: boolean) => (
    <HasDataChanged value={hasWork}>
      <NavigationContainer ref={navigation} initialState={state}>
        <Stack.Navigator screenOptions={{ animation: 'none', headerShown: false }}>
          <Stack.Screen name="Home" component={Home} />
          <Stack.Screen name="Form" component={Form} />
          <Stack.Screen name="Album" component={Album} />
          <Stack.Screen name="Insights" component={Insights} />
        </Stack.Navigator>
      </NavigationContainer>
    </HasDataChanged>
  );
  await render(app(hasDataChanged));
  await settle();
  return { navigation, endWork: () => screen.rerender(app(false)) };
}

/** Lets the screens slide to their end. */
const settle = () => act(() => jest.advanceTimersByTime(1000));

const events = () => jest.mocked(logEvent).mock.calls.map(([name]) => name);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

afterEach(async () => {
  await settle();
  jest.useRealTimers();
});

test('unsaved work is asked about, and leaving replays the navigation that was stopped', async () => {
  const { navigation } = await openForm(true);

  await act(() => navigation.goBack());
  await fireEvent.press(screen.getByText('No, continue editing'));
  expect(navigation.getCurrentRoute()?.name).toBe('Form');
  expect(screen.queryByText('Are you sure?')).toBeNull();

  await act(() => navigation.reset({ index: 0, routes: [{ name: 'Insights' }] }));
  expect(navigation.getCurrentRoute()?.name).toBe('Form');
  await fireEvent.press(screen.getByText('Yes, ignore changes'));
  expect(navigation.getRootState()?.routes.map(route => route.name)).toEqual(['Insights']);

  expect(events()).toEqual([
    'form_change_modal_viewed',
    'form_change_modal_continued',
    'form_change_modal_viewed',
    'form_change_modal_discarded',
  ]);
});

test('beneath another screen the form comes to the front with its question', async () => {
  const { navigation } = await openForm(true, ['Home', 'Form', 'Insights']);
  const goHome = () => act(() => navigation.reset({ index: 0, routes: [{ name: 'Home' }] }));

  await goHome();
  await settle();
  expect(navigation.getCurrentRoute()?.name).toBe('Form');
  expect(screen.getByText('Are you sure?')).toBeTruthy();

  // Whoever goes elsewhere meanwhile has answered.
  await act(() => navigation.navigate('Insights'));
  await act(() => navigation.goBack());
  expect(screen.queryByText('Are you sure?')).toBeNull();

  await goHome();
  await fireEvent.press(screen.getByText('Yes, ignore changes'));
  expect(navigation.getCurrentRoute()?.name).toBe('Home');
});

test('the question goes with the work that it is about', async () => {
  const { navigation, endWork } = await openForm(true);
  await act(() => navigation.goBack());
  expect(screen.getByText('Are you sure?')).toBeTruthy();

  await endWork();
  expect(screen.queryByText('Are you sure?')).toBeNull();
  expect(navigation.getCurrentRoute()?.name).toBe('Form');
});

test.each([
  ['the screen before', ['Home', 'Form'], 'Home'],
  ['Insights when there is none', ['Form'], 'Insights'],
])('without changes the back button leads to %s', async (_, routes, destination) => {
  const { navigation } = await openForm(false, routes);
  await fireEvent.press(screen.getByText('Back'));
  expect(navigation.getCurrentRoute()?.name).toBe(destination);
  expect(events()).toEqual([]);
});

test('each piece of work on a screen has a question of its own, one after the other', async () => {
  const { navigation } = await openForm(false, ['Home', 'Album']);
  const questions = () =>
    ['Stop the upload?', 'Drop the caption?'].filter(title => screen.queryByText(title));
  const answer = (label: string) => fireEvent.press(screen.getByText(label));

  await act(() => navigation.goBack());
  expect(questions()).toEqual(['Stop the upload?']);
  await answer('Yes, ignore changes');
  expect(questions()).toEqual(['Drop the caption?']);
  await answer('No, continue editing');
  expect(questions()).toEqual([]);
  expect(navigation.getCurrentRoute()?.name).toBe('Album');

  await act(() => navigation.goBack());
  await answer('Yes, ignore changes');
  await answer('Yes, ignore changes');
  expect(navigation.getCurrentRoute()?.name).toBe('Home');
});
