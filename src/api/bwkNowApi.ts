import { config } from '@/config';
import { getAccessToken } from '@/services/identity';
import { createApiClient } from './createApiClient';

export enum NotificationSoundPreference {
  Default = 0,
  Jingle = 1,
}

/** The notification settings that the server needs to know. */
class BwkNowApi {
  client = createApiClient({ baseUrl: config.bwkNowApiBaseUrl, getBearerToken: getAccessToken });

  setNotificationSound(soundPreference: NotificationSoundPreference) {
    return this.client.post('/v2/settings/SetNotificationSound/{soundPreference}', {
      params: { path: { soundPreference } },
    });
  }
}

export const bwkNowApi = new BwkNowApi();
