export {
  appVersion,
  deviceModel,
  installedVersion,
  isAndroidEightOrLater,
  systemVersion,
} from './appInfo';
export { copyToClipboard } from './clipboard';
export { canOpenLink, openInBrowser, openLink } from './links';
export { canRequestReview, requestStoreReview } from './storeReview';
export {
  openAndroidNotificationChannelSettings,
  openAppNotificationSettings,
  openAppSettings,
} from './systemSettings';
