export {
  appVersion,
  deviceModel,
  installedVersion,
  isAndroidEightOrLater,
  systemVersion,
} from './appInfo';
export { useAwakeScreen } from './awakeScreen';
export { copyToClipboard } from './clipboard';
export { canOpenLink, openInBrowser, openLink } from './links';
export { schemeOf } from './openableSchemes';
export { canRequestReview, requestStoreReview } from './storeReview';
export {
  openAndroidNotificationChannelSettings,
  openAppNotificationSettings,
  openAppSettings,
} from './systemSettings';
