import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as Device from 'expo-device';
import { IS_ANDROID, IS_WEB } from '@/config';

export const appVersion = Application.nativeApplicationVersion ?? Constants.expoConfig?.version;

/** The version that the member can update; a web page is always the newest. */
export const installedVersion = IS_WEB ? undefined : appVersion;

export const deviceModel = Device.modelName ?? '';

/** On Android the API level. */
export const systemVersion = Device.platformApiLevel ?? Device.osVersion ?? '';

/** From then on a notification's sound belongs to its channel. */
export const isAndroidEightOrLater = () => IS_ANDROID && (Device.platformApiLevel ?? 0) >= 26;
