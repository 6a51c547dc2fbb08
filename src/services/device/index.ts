export { appVersion, deviceModel, installedVersion, systemVersion } from './appInfo';
export { copyToClipboard } from './clipboard';
export { canOpenLink, openInBrowser, openLink } from './links';
export { canRequestReview, requestStoreReview } from './storeReview';
export { openAppSettings } from './systemSettings';
