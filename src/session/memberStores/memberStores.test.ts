import { BANNER_LAST_ACTION } from '@/config';
import { deviceStore } from '@/services/deviceStore';
import {
  allBannersMatchingLastAction,
  clearBannerStorage,
  clearTarsDataFromStorage,
  fetchBannerActionMap,
  readTarsDataFromStorage,
  setBannerActionMapItem,
  writeTarsDatumToStorage,
} from '.';

test('banner actions: overlapping writes all count, an unreadable map starts anew', async () => {
  await deviceStore.write(BANNER_LAST_ACTION, 'not JSON');
  expect(await fetchBannerActionMap()).toEqual({});
  await Promise.all([
    setBannerActionMapItem('photos', 'CONVERTED'),
    setBannerActionMapItem('reviews', 'DISMISSED'),
    setBannerActionMapItem('photos', 'DISMISSED'),
  ]);
  const actions = await fetchBannerActionMap();
  expect(allBannersMatchingLastAction(actions, 'DISMISSED')).toEqual(['photos', 'reviews']);
  await clearBannerStorage();
  expect(await fetchBannerActionMap()).toEqual({});
});

test('the prompt history keeps its order and its dates', async () => {
  const history = ['job_won', 'quote_sent'].map((eventName, day) => ({
    eventName,
    dateShown: new Date(Date.UTC(2026, 0, day + 1, 12, 0, 0, 123)),
  }));
  await Promise.all(history.map(writeTarsDatumToStorage));
  expect(await readTarsDataFromStorage()).toEqual(history);
  await clearTarsDataFromStorage();
  expect(await readTarsDataFromStorage()).toEqual([]);
});
