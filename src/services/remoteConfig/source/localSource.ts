import { config } from '@/config';
import { sendRequest } from '@/services/http';
import type { RemoteConfigSource } from './types';

let values: Record<string, string> = {};

/** The values set at the local services' control desk, fetched anew each time. */
export const localSource: RemoteConfigSource = {
  async fetchAndActivate() {
    const { data } = await sendRequest({
      method: 'GET',
      url: `${config.localServicesUrl}/remote-config`,
    });
    values = data as Record<string, string>;
  },
  getValue: key => values[key],
  getAll: () => values,
};
