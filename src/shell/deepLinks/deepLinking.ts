import { DEEP_LINK_PREFIX } from '@/config';
import type { ScreensConfig } from '@/navigation';
import { withTimeLimit } from '@/services/http';
import {
  getInitialLink,
  getInitialNotification,
  onLink,
  onNotificationOpenedApp,
  type PushMessage,
} from '@/services/push';
import { captureException, EVENT_TYPE, logEvent } from '@/services/telemetry';
import { mapWebOfficeScreen } from './legacyPaths';
import { findUrlFromConfig } from './screensConfig';
import {
  redirectToBrowser,
  shouldFilterUrlFromNavigation,
  shouldRedirectToWeb,
} from './webAppLinks';

const SOURCE_TIME_LIMIT = 2_000;

/** What a source says started the app. A failing or silent one keeps nobody waiting. */
async function ask<Answer>(source: () => Promise<Answer>): Promise<Answer | undefined> {
  try {
    return await withTimeLimit('The start link', SOURCE_TIME_LIMIT, source());
  } catch (error) {
    captureException(error, { tags: { module: 'deepLinking', method: 'getInitialURL' } });
    return undefined;
  }
}

/** Opens a link of the web app in the browser; gives back the link that stays in the app. */
function keepInApp(link: string): string | undefined {
  if (!shouldRedirectToWeb(link)) return link;
  redirectToBrowser(link);
  return undefined;
}

function mapScreenNameToUrl(name: string, screens: ScreensConfig): string | undefined {
  const path = findUrlFromConfig(mapWebOfficeScreen(name) ?? name, screens);
  // A name can't say which job, quote or album is meant: the push's address does.
  return path === undefined || path.includes(':') ? undefined : DEEP_LINK_PREFIX + path;
}

function linkOfPush({ messageId, data }: PushMessage, screens: ScreensConfig) {
  const screenLink = typeof data?.screen === 'string' && mapScreenNameToUrl(data.screen, screens);
  const url = typeof data?.url === 'string' ? data.url : undefined;
  logEvent(EVENT_TYPE.PUSH_NOTIFICATION_OPENED, {
    message_id: messageId,
    message_url: screenLink || url,
  });
  return screenLink || (url && keepInApp(url));
}

/** A link, or a tapped push. Where a push leads is known only once the member's screens are. */
export type Arrival = { link: string } | { push: PushMessage };

export const linkOfArrival = (arrival: Arrival, screens: ScreensConfig) =>
  'link' in arrival ? arrival.link : linkOfPush(arrival.push, screens) || undefined;

/** The link or push that started the app. */
export async function getInitialURL(screens: ScreensConfig): Promise<string | undefined> {
  const link = await ask(getInitialLink);
  if (link) return keepInApp(link);
  const push = await ask(getInitialNotification);
  return push ? linkOfArrival({ push }, screens) : undefined;
}

/** Tells of what reaches the running app and is meant for its navigation. */
export function onArrival(listener: (arrival: Arrival) => void): () => void {
  const stopLinks = onLink(link => {
    if (shouldFilterUrlFromNavigation(link) && keepInApp(link)) listener({ link });
  });
  const stopPushes = onNotificationOpenedApp(push => listener({ push }));
  return () => {
    stopLinks();
    stopPushes();
  };
}
