import { STORAGE_KEY_SHOW_INSIGHTS_AS_INITIAL_TAB } from '@/config';
import { deviceStore } from '@/services/deviceStore';

export const clearInLifeInsightsStorage = () =>
  deviceStore.remove(STORAGE_KEY_SHOW_INSIGHTS_AS_INITIAL_TAB);
