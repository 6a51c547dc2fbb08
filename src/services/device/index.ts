export { appVersion, installedVersion } from './appInfo';
export { copyToClipboard } from './clipboard';
export { canOpenLink, openLink } from './links';
