import { getUtils } from '@react-native-firebase/app';

const SERVICE_MISSING = 1;
const UPDATE_REQUIRED = 2;

/** Has Android mend the services that pushes need, as far as it can. */
export async function checkAndroidPlayServices(): Promise<void> {
  const utils = getUtils();
  const { isAvailable, hasResolution, isUserResolvableError, status } =
    await utils.getPlayServicesStatus();

  if (isAvailable) return;
  if (!isUserResolvableError && !hasResolution) {
    throw new Error('Unable to find a valid play services version.');
  }
  if (status === SERVICE_MISSING) await utils.makePlayServicesAvailable();
  else if (status !== UPDATE_REQUIRED && isUserResolvableError) await utils.promptForPlayServices();
  else await utils.resolutionForPlayServices();
}
