/*
 * Turns a pressed link into one action after logging it: a fixed address is opened as it stands, a
 * computed one is first made from the member's token, and a screen goes to the caller's function.
 */
import { openExternalLink } from '@/components';
import type { PlainScreen } from '@/config';
import type { MoreLink } from '@/navigation';
import { ANALYTICS_ACTION_TYPE, EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useUserContext } from '@/session';

/** Opens a link of the More menu; `navigate` opens those that lead to a screen. */
export function useOpenMoreLink(navigate: (screen: PlainScreen) => void) {
  const token = useUserContext().user?.idServerAuthToken;

  return ({ id, externalLink, screenLink }: MoreLink) => {
    logEvent([EVENT_TYPE.MORE_SCREEN, id, ANALYTICS_ACTION_TYPE.CLICKED].join('_'));

    // The order counts: a computed address without a token opens nothing, and the screen isn't
    // tried in its place.
    if (typeof externalLink === 'string') void openExternalLink(externalLink);
    else if (externalLink) token && void openExternalLink(externalLink(token));
    else if (screenLink) navigate(screenLink);
  };
}
