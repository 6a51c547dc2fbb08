export { PrivacyPreferences } from './PrivacyPreferences';
export { privacyPreferencesRoutes } from './routes';
