import { BANNER_LAST_ACTION, BANNER_LAST_SEEN_DATE } from '@/config';
import { deviceStore } from '@/services/deviceStore';

export type BannerAction = 'DISMISSED' | 'CONVERTED';

/** The member's last action on each banner, by banner id. */
export type BannerActionMap = Record<string, BannerAction>;

function parseActionMap(text: string | null): BannerActionMap {
  try {
    return JSON.parse(text || '{}') ?? {};
  } catch {
    return {};
  }
}

export const fetchBannerActionMap = async (): Promise<BannerActionMap> =>
  parseActionMap(await deviceStore.read(BANNER_LAST_ACTION));

export const setBannerActionMapItem = (bannerId: string, action: BannerAction): Promise<void> =>
  deviceStore.change(BANNER_LAST_ACTION, stored =>
    JSON.stringify({ ...parseActionMap(stored), [bannerId]: action }),
  );

export const allBannersMatchingLastAction = (
  actions: BannerActionMap,
  action: BannerAction,
): string[] => Object.keys(actions).filter(bannerId => actions[bannerId] === action);

export const clearBannerStorage = () =>
  deviceStore.remove(BANNER_LAST_ACTION, BANNER_LAST_SEEN_DATE);
