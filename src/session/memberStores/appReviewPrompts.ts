import { deviceStore } from '@/services/deviceStore';

export const TARS_DATA_KEY = 'TARS_DATA_KEY';

/** One showing of the app-review prompt. */
export interface TarsFlowDatum {
  eventName: string;
  dateShown: Date;
}

interface StoredTarsFlowDatum {
  eventName: string;
  dateShown: string;
}

const transformObjectToTarsFlowDatum = ({
  eventName,
  dateShown,
}: StoredTarsFlowDatum): TarsFlowDatum => ({ eventName, dateShown: new Date(dateShown) });

const transformArrayToTarsFlowData = (stored: StoredTarsFlowDatum[]): TarsFlowDatum[] =>
  stored.map(transformObjectToTarsFlowDatum);

function parseHistory(text: string | null): TarsFlowDatum[] {
  try {
    return transformArrayToTarsFlowData(JSON.parse(text || '[]'));
  } catch {
    return [];
  }
}

export const readTarsDataFromStorage = async (): Promise<TarsFlowDatum[]> =>
  parseHistory(await deviceStore.read(TARS_DATA_KEY));

export const writeTarsDatumToStorage = (entry: TarsFlowDatum): Promise<void> =>
  deviceStore.change(TARS_DATA_KEY, stored => JSON.stringify([...parseHistory(stored), entry]));

export const clearTarsDataFromStorage = () => deviceStore.remove(TARS_DATA_KEY);
