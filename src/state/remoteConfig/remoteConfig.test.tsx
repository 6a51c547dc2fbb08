import { act, renderHook, waitFor } from '@testing-library/react-native';
import { getDefaultStore } from 'jotai';
import { AppState, type AppStateStatus } from 'react-native';
import { MAX_SESSION_COUNT } from '@/config';
import type { RemoteStringKey } from '@/services/remoteConfig';
import { source } from '@/services/remoteConfig/source';
import {
  getLabConfigsAtom,
  RemoteConfigContextProvider,
  useRemoteConfigBoolean,
  useRemoteConfigNumber,
  useRemoteConfigString,
} from '..';

const lab = { visible: true, friendlyName: 'Quick replies', description: '', optInStatus: false };

const wrapper = RemoteConfigContextProvider;
let remoteValues: Record<string, string>;
let changeAppState: (state: AppStateStatus) => void;

async function returnToTheApp() {
  await act(async () => changeAppState('background'));
  await act(async () => changeAppState('active'));
}

beforeEach(() => {
  remoteValues = {};
  jest.mocked(source.getValue).mockImplementation(key => remoteValues[key]);
  jest.mocked(source.getAll).mockImplementation(() => remoteValues);
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    changeAppState = listener;
    return { remove() {} } as ReturnType<typeof AppState.addEventListener>;
  });
});

test("the app's own defaults hold where there is no remote value; an empty text is one", async () => {
  const { result } = await renderHook(
    () => [
      useRemoteConfigBoolean('enable_opportunities_experience'),
      useRemoteConfigBoolean('enable_labs'),
      useRemoteConfigNumber('max_session_count'),
      useRemoteConfigString('min_app_version'),
    ],
    { wrapper },
  );
  expect(result.current).toEqual([true, false, MAX_SESSION_COUNT, '2.6.0']);

  remoteValues = {
    enable_opportunities_experience: 'false',
    enable_labs: 'true',
    max_session_count: '2',
    min_app_version: '',
  };
  await returnToTheApp();
  expect(result.current).toEqual([false, true, 2, '']);
});

test('another key is read at once, also before the first fetch has ended', async () => {
  jest.mocked(source.fetchAndActivate).mockReturnValueOnce(new Promise(() => {}));
  remoteValues = { test_users: 'ada', test_companies: '12' };
  const { result, rerender } = await renderHook(
    ({ name }: { name: RemoteStringKey }) => useRemoteConfigString(name),
    { wrapper, initialProps: { name: 'test_users' } },
  );
  expect(result.current).toBe('ada');
  await rerender({ name: 'test_companies' });
  expect(result.current).toBe('12');
});

test('a failed fetch changes nothing; the next return to the app brings the new labs', async () => {
  jest.mocked(source.fetchAndActivate).mockRejectedValueOnce(new Error('Network Error'));
  remoteValues = { labs_replies: JSON.stringify(lab) };
  await renderHook(() => useRemoteConfigBoolean('enable_labs'), { wrapper });
  const labs = () => getDefaultStore().get(getLabConfigsAtom);
  expect(labs()).toEqual({});

  await returnToTheApp();
  await waitFor(() => expect(labs()).toEqual({ labs_replies: { ...lab, key: 'labs_replies' } }));
});
