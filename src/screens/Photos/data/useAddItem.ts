import { useQueryClient } from '@tanstack/react-query';
import { QUERY_KEY_HAS_RECENT_PHOTOS } from '@/config';
import type { Image } from '@/schemas';
import { FirestoreCollection, generateId } from '@/services/firestore';
import { addPhotos } from './albumOperations';

/** An id for a new album or item. Nothing is written. */
export const drawId = () => generateId(FirestoreCollection.Albums);

/** Adds a new photo or video, and lets the dashboard know that there is a recent one. */
export function useAddItem(companyId: number, albumId: string) {
  const queryClient = useQueryClient();

  return async (image: Image) => {
    await addPhotos({ companyId, albumId, image });
    void queryClient.invalidateQueries({ queryKey: [QUERY_KEY_HAS_RECENT_PHOTOS] });
  };
}
