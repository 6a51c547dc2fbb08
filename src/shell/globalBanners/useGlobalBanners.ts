/*
 * Narrows the eligible banners in two steps: first to the ids offered, which are chosen from the
 * stored history, then by the current routes. Views, presses and dismissals update the history in
 * state at once and write it to storage alongside, so the next choice doesn't wait for the disk.
 * No banner appears until the history has been read and it is known whether there are recent
 * reviews.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { BANNER_LAST_SEEN_DATE } from '@/config';
import { useHasRecentReviews } from '@/screens/Insights';
import { useInsurance } from '@/screens/Insurance';
import { deviceStore } from '@/services/deviceStore';
import { logEvent } from '@/services/telemetry';
import { type BannerAction, setBannerActionMapItem } from '@/session';
import {
  type BannerHistory,
  canOffer,
  formatDateWithoutTime,
  readBannerHistory,
} from './bannerHistory';
import { ALL_BANNER_KEYS, ALL_BANNERS, LastBannerAction } from './banners';
import { useEligibleBanners } from './useEligibleBanners';

const ignore = () => {};

/** The banners for the display, which shows the first. */
export function useGlobalBanners(currentRoutes: string[]) {
  const { navigate } = useNavigation();
  const { insuranceData } = useInsurance();
  const hasRecentReviews = useHasRecentReviews();
  const eligible = useEligibleBanners(hasRecentReviews);

  const [history, setHistory] = useState<BannerHistory>();
  // If reading fails, the history stays undefined and nothing is offered.
  useEffect(() => void readBannerHistory().then(setHistory, ignore), []);

  // Chosen once and then kept, so that a banner does not come back the moment it was acted on.
  const [offeredIds, setOfferedIds] = useState<string[]>([]);
  const candidates = eligible.filter(({ id }) => offeredIds.includes(id));
  const hasCandidates = candidates.length > 0;

  // Before the next effect, which may choose again at once.
  useEffect(() => {
    if (!hasCandidates) setOfferedIds([]);
  }, [hasCandidates]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: new insurance details are a reason to choose again
  useEffect(() => {
    if (!history || hasRecentReviews === null) return;
    // An offer that still has ids is kept, even when the history changes after a view or a
    // dismissal.
    setOfferedIds(ids =>
      ids.length > 0 ? ids : ALL_BANNER_KEYS.filter(id => canOffer(id, history)),
    );
  }, [history, hasRecentReviews, insuranceData]);

  // Made once: the display reports a view for every new function.
  const [onViewed] = useState(() =>
    Object.fromEntries(
      ALL_BANNERS.map(({ id, viewedEvent }) => [
        id,
        () => {
          // Taken at the time of the view, as the function itself may be older than today.
          const today = formatDateWithoutTime(new Date());
          logEvent(viewedEvent);
          setHistory(current => current && { ...current, lastSeenDay: today });
          deviceStore.write(BANNER_LAST_SEEN_DATE, today).catch(ignore);
        },
      ]),
    ),
  );

  function remember(id: string, action: BannerAction) {
    // The functional update keeps a lastSeenDay that was set in the meantime.
    setHistory(current => current && { ...current, actions: { ...current.actions, [id]: action } });
    setBannerActionMapItem(id, action).catch(ignore);
  }

  // Hidden banners remain candidates, so leaving an excluded screen brings them back without a new
  // choice.
  return candidates
    .filter(
      ({ excludedRoutes, includedTab = '' }) =>
        currentRoutes.includes(includedTab) ||
        !excludedRoutes.some(name => currentRoutes.includes(name)),
    )
    .map(({ id, navigationRoute, convertedEvent, dismissedEvent, ...texts }) => ({
      ...texts,
      id,
      onViewed: onViewed[id],
      onPress() {
        logEvent(convertedEvent);
        if (navigationRoute) navigate(...navigationRoute);
        // Emptying the whole offer lets the changed history start a new choice, which leaves out
        // this banner if it was last seen today.
        setOfferedIds([]);
        remember(id, LastBannerAction.Converted);
      },
      onDismiss() {
        logEvent(dismissedEvent);
        // The other ids stay, so the next candidate moves up without a new choice.
        setOfferedIds(ids => ids.filter(offeredId => offeredId !== id));
        remember(id, LastBannerAction.Dismissed);
      },
    }));
}
