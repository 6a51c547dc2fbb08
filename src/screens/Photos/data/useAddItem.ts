import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { QUERY_KEY_HAS_RECENT_PHOTOS } from '@/config';
import type { Image } from '@/schemas';
import { FirestoreCollection, generateId } from '@/services/firestore';
import { addPhotos } from './albumOperations';

/** An id for a new album or item. Nothing is written. */
export const drawId = () => generateId(FirestoreCollection.Albums);

/**
 * Adds a new photo or video, and lets the dashboard know that there is a recent one. An attempt that
 * seemed to fail may have arrived: the next one takes the same id.
 */
export function useAddItem(companyId: number, albumId: string) {
  const queryClient = useQueryClient();
  const attemptedIds = useRef(new Set<string>());

  return async (image: Image) => {
    const isRepeated = attemptedIds.current.has(image.id);
    attemptedIds.current.add(image.id);
    await addPhotos({ companyId, albumId, image, isRepeated });
    void queryClient.invalidateQueries({ queryKey: [QUERY_KEY_HAS_RECENT_PHOTOS] });
  };
}
