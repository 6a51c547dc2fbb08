import * as Application from 'expo-application';
import Constants from 'expo-constants';
import { IS_WEB } from '@/config';

export const appVersion = Application.nativeApplicationVersion ?? Constants.expoConfig?.version;

/** The version that the member can update; a web page is always the newest. */
export const installedVersion = IS_WEB ? undefined : appVersion;
