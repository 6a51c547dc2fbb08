import { BANNER_LAST_SEEN_DATE } from '@/config';
import { deviceStore } from '@/services/deviceStore';
import { type BannerActionMap, fetchBannerActionMap } from '@/session';

export interface BannerHistory {
  actions: BannerActionMap;
  /** The day on which a banner was last seen, as `formatDateWithoutTime` writes it. */
  lastSeenDay: string | null;
}

/** The day in UTC, such as "2026-03-05". */
export const formatDateWithoutTime = (date: Date) => date.toISOString().split('T')[0]!;

export async function readBannerHistory(): Promise<BannerHistory> {
  const [actions, lastSeenDay] = await Promise.all([
    fetchBannerActionMap(),
    deviceStore.read(BANNER_LAST_SEEN_DATE),
  ]);
  return { actions, lastSeenDay };
}

/** A banner that the member acted on comes back on a later day. */
export const canOffer = (id: string, { actions, lastSeenDay }: BannerHistory) =>
  !actions[id] || lastSeenDay !== formatDateWithoutTime(new Date());
