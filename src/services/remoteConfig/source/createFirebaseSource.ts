import { CONFIG_FETCH_INTERVAL, defaultValues } from '../defaultValues';
import type { RemoteConfigSource } from './types';

interface Value {
  asString(): string;
  getSource(): 'static' | 'default' | 'remote';
}

interface RemoteConfigSdk<Service> {
  getRemoteConfig(): Service;
  fetchAndActivate(service: Service): Promise<boolean>;
  getValue(service: Service, key: string): Value;
  getAll(service: Service): Record<string, Value>;
}

interface RemoteConfigService {
  settings: { minimumFetchIntervalMillis: number; fetchTimeoutMillis: number };
  defaultConfig: Record<string, string | number | boolean>;
}

/** Firebase has one SDK for phones and one for browsers; they work alike. */
export const createFirebaseSource = <Service extends RemoteConfigService>(
  sdk: RemoteConfigSdk<Service>,
): RemoteConfigSource => ({
  async fetchAndActivate() {
    const service = sdk.getRemoteConfig();
    service.settings = {
      ...service.settings,
      minimumFetchIntervalMillis: CONFIG_FETCH_INTERVAL,
    };
    service.defaultConfig = defaultValues;
    await sdk.fetchAndActivate(service);
  },
  getValue(key) {
    const value = sdk.getValue(sdk.getRemoteConfig(), key);
    return value.getSource() === 'static' ? undefined : value.asString();
  },
  getAll: () =>
    Object.fromEntries(
      Object.entries(sdk.getAll(sdk.getRemoteConfig())).map(([key, value]) => [
        key,
        value.asString(),
      ]),
    ),
});
