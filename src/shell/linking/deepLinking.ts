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
import { redirectToBrowser, shouldRedirectToWeb } from './webAppLinks';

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

export function mapScreenNameToUrl(name: string, screens: ScreensConfig): string | undefined {
  const path = findUrlFromConfig(mapWebOfficeScreen(name) ?? name, screens);
  return path === undefined ? undefined : DEEP_LINK_PREFIX + path;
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

/** The links that reach the app from outside: those of the device and those of tapped pushes. */
export const createDeepLinking = (screens: ScreensConfig) => ({
  async getInitialURL(): Promise<string | undefined> {
    const link = await ask(getInitialLink);
    if (link) return keepInApp(link);
    const push = await ask(getInitialNotification);
    return push ? linkOfPush(push, screens) || undefined : undefined;
  },

  subscribe(listener: (link: string) => void): () => void {
    const open = (link?: string) => {
      if (link) listener(link);
    };
    const stopLinks = onLink(link => open(keepInApp(link)));
    const stopPushes = onNotificationOpenedApp(push => open(linkOfPush(push, screens)));
    return () => {
      stopLinks();
      stopPushes();
    };
  },
});
