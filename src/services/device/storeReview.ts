import { isAvailableAsync, requestReview } from 'expo-store-review';

/** Whether the device can ask for a store review inside the app. */
export const canRequestReview = (): Promise<boolean> => isAvailableAsync();

export const requestStoreReview = (): Promise<void> => requestReview();
