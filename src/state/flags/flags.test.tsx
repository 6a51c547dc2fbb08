import { act, render, renderHook, screen } from '@testing-library/react-native';
import { getDefaultStore } from 'jotai';
import type { PropsWithChildren } from 'react';
import { Text } from 'react-native';
import { config } from '@/config';
import { source } from '@/services/remoteConfig/source';
import { type AppUser, UserContext } from '@/session';
import {
  FeatureFlag,
  type OverrideStatus,
  setOverrideStatusAtom,
  useFeatureFlag,
  useFeatureFlagWithBetaTesters,
  useIsTestUser,
} from '..';

const FLAG = 'enable_campaigns_v1';
const POOL = 'campaigns_beta_companies';

function setRemoteValues(values: Record<string, string>) {
  jest.mocked(source.getValue).mockImplementation(key => values[key]);
}

const setOverride = (status: OverrideStatus) =>
  act(() => getDefaultStore().set(setOverrideStatusAtom, FLAG, status));

const signedIn = (user: Partial<AppUser> | undefined) => ({
  wrapper: ({ children }: PropsWithChildren) => (
    <UserContext value={{ user: user as AppUser } as any}>{children}</UserContext>
  ),
});

const member = signedIn({ uid: 'ada', companies: [34, 12] });

afterEach(() => jest.restoreAllMocks());

test.each([
  ['the first company is listed', { test_companies: '12,34' }, true],
  ['only the second company is listed', { test_companies: '12' }, false],
  ['a blank before the company is part of the entry', { test_companies: '12, 34' }, false],
  ['the member is listed', { test_users: 'bob,ada' }, true],
  ['nobody is listed', {}, false],
])('test user: %s', async (_case, remoteValues, expected) => {
  setRemoteValues(remoteValues);
  expect((await renderHook(useIsTestUser, member)).result.current).toBe(expected);
  expect((await renderHook(useIsTestUser, signedIn(undefined))).result.current).toBe(false);
});

test.each<[string, Record<string, string>, OverrideStatus, { flag: boolean; pooled: boolean }]>([
  ['remote value', { [FLAG]: 'true' }, null, { flag: true, pooled: true }],
  [
    "a test user's override beats the remote value",
    { [FLAG]: 'true', test_users: 'ada' },
    false,
    { flag: false, pooled: false },
  ],
  [
    "another member's override has no effect",
    { [FLAG]: 'true' },
    false,
    { flag: true, pooled: true },
  ],
  [
    'the pool beats the override',
    { test_users: 'ada', [POOL]: '34' },
    false,
    { flag: false, pooled: true },
  ],
])('flag: %s', async (_case, remoteValues, override, expected) => {
  setRemoteValues(remoteValues);
  await setOverride(override);
  const { result } = await renderHook(
    () => ({
      flag: useFeatureFlag(FLAG),
      pooled: useFeatureFlagWithBetaTesters({ featureFlagName: FLAG, betaTesterPoolName: POOL }),
    }),
    member,
  );
  expect(result.current).toEqual(expected);
});

test('in production a flag can be off for everybody', async () => {
  jest.replaceProperty(config, 'environmentName', 'production');
  setRemoteValues({ [FLAG]: 'true', test_users: 'ada' });
  await setOverride(true);
  const { result } = await renderHook(
    () => [useFeatureFlag(FLAG, { disabledInProd: true }), useFeatureFlag(FLAG)],
    member,
  );
  expect(result.current).toEqual([false, true]);
});

test('the component follows an override at once', async () => {
  setRemoteValues({ test_users: 'ada' });
  await setOverride(null);
  await render(
    <>
      <FeatureFlag remoteConfigKey={FLAG}>
        <Text>Campaigns</Text>
      </FeatureFlag>
      <FeatureFlag remoteConfigKey={FLAG}>{isOn => <Text>{isOn ? 'on' : 'off'}</Text>}</FeatureFlag>
    </>,
    member,
  );
  expect(screen.queryByText('Campaigns')).toBeNull();
  expect(screen.getByText('off')).toBeOnTheScreen();

  await setOverride(true);
  expect(screen.getByText('Campaigns')).toBeOnTheScreen();
  expect(screen.getByText('on')).toBeOnTheScreen();
});
