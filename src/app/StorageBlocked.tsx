import { ErrorScreen } from '@/components';
import { SOMETHING_WENT_WRONG } from '@/config';
import { useAppFonts } from './useAppFonts';

/** In place of the whole app, which can't keep anybody logged in without storage. */
export default function StorageBlocked() {
  if (!useAppFonts()) return null;
  return (
    <ErrorScreen
      title={SOMETHING_WENT_WRONG}
      message="Allow cookies and site data for this site in your browser's settings, then load the page again."
      style={{ width: '100%' }}
    />
  );
}
