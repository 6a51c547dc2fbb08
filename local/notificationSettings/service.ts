/*
 * Answers a request to set a notification sound: only "0" and "1" pass, and an accepted choice is
 * stored nowhere.
 */
import { memberByAccessToken } from '../bearers';
import { HttpError, type Service } from '../http';
import type { Local } from '../local';

export const createNotificationSettings = (local: Local): Service => ({
  name: 'notification-settings',
  path: '/notification-settings',
  routes: [
    [
      'POST',
      '/v2/settings/SetNotificationSound/:sound',
      async request => {
        // The member is looked up before the sound is checked; the result goes unused.
        await memberByAccessToken(local, request);
        const isKnown = ['0', '1'].includes(request.params.sound ?? '');
        if (!isKnown) throw new HttpError(400, 'There is no such sound');
      },
    ],
  ],
});
