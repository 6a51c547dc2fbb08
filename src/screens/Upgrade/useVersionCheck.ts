/*
 * Compares the installed version with two remote values: below the minimum an upgrade is forced,
 * below the latest it is suggested.
 */
import { installedVersion } from '@/services/device';
import { useRemoteConfigString } from '@/state';
import { compareVersion } from './compareVersion';

export function useShouldForceUpgrade() {
  return compareVersion(installedVersion, useRemoteConfigString('min_app_version')) < 0;
}

export function useShouldSuggestUpgrade() {
  return compareVersion(installedVersion, useRemoteConfigString('latest_app_version')) < 0;
}
