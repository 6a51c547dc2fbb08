import * as Application from 'expo-application';
import Constants from 'expo-constants';
import { randomUUID } from 'expo-crypto';
import * as Device from 'expo-device';
import { IS_IOS, IS_WEB, STORAGE_KEY_DEVICE_ID } from '@/config';
import { deviceStore } from '@/services/deviceStore';

export interface AnalyticsContext {
  readonly appVersion: string;
  companyId: number | null;
  deviceId: string | null;
  readonly deviceModel: string;
  deviceType: string;
  readonly manufacturer: string;
  readonly os: string;
  readonly osVersion: string;
  readonly platform: 'android' | 'ios' | 'web';
  session: string | null;
  signedInUserId: string | null;
}

const platform = IS_WEB ? 'web' : IS_IOS ? 'ios' : 'android';

/** What every event is about; only this module and the analytics user write it. */
export const analyticsContext: AnalyticsContext = {
  // A browser has no installed application to ask.
  appVersion: Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '',
  companyId: null,
  deviceId: null,
  deviceModel: Device.modelName ?? '',
  deviceType: 'UNKNOWN',
  manufacturer: Device.manufacturer ?? '',
  os: Device.osName ?? '',
  osVersion: Device.osVersion ?? '',
  platform,
  session: null,
  signedInUserId: null,
};

/** Names the device. The id belongs to the installation and outlives every sign-out. */
export async function initAnalyticsContext() {
  const type = await Device.getDeviceTypeAsync();
  analyticsContext.deviceType = Device.DeviceType[type] ?? 'UNKNOWN';

  let deviceId = await deviceStore.read(STORAGE_KEY_DEVICE_ID);
  if (!deviceId) {
    deviceId = randomUUID();
    await deviceStore.write(STORAGE_KEY_DEVICE_ID, deviceId);
  }
  analyticsContext.deviceId = deviceId;
}

export function updateAnalyticsSessionId(sessionId: string) {
  analyticsContext.session = sessionId;
}
