/*
 * Draws the to-do list of an established member and sends each press to the screen where that task
 * is done. The ticks come ready-made in the data property, and MemberTodo does the drawing. Each
 * press logs a click and then navigates; mounting notes on the device that the list was shown,
 * which useInLifeCompletion reads later.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import {
  INSURANCE_SCREEN,
  PHOTOS_SCREEN,
  PROFILE_SCREEN,
  QUERY_KEY_HAS_RECENT_REVIEWS,
  REVIEWS_REQUEST,
  REVIEWS_SCREEN,
  type ScreenTarget,
} from '@/config';
import { EVENT_TYPE } from '@/services/telemetry';
import { logClicked, logViewed } from '../events';
import { IN_LIFE_OPTIMISATION_LABELS as LABELS } from '../texts';
import type { InLifeOptimisationData } from '../useInLifeOptimisation';
import { MemberTodo } from './MemberTodo';
import { useRememberInLifeTodosShown } from './useInLifeCompletion';

/** What an established member can do to keep the profile fresh. */
export function InLifeOptimisation({
  inLifeOptimisationData: data,
}: {
  inLifeOptimisationData: InLifeOptimisationData | null;
}) {
  const navigation = useNavigation();
  const queryClient = useQueryClient();

  // The hooks stand above the early return because React needs the same hooks in the same order at
  // every render.
  useRememberInLifeTodosShown();
  useFocusEffect(
    useCallback(() => {
      // Runs at each focus and again when the data is replaced, so a visit that began with null is
      // logged once the data arrives.
      if (data) logViewed(EVENT_TYPE.IN_LIFE_OPTIMISATION_WIDGET);
    }, [data]),
  );

  if (!data) return null;

  function open(eventType: string, ...target: ScreenTarget) {
    logClicked(eventType);
    navigation.navigate(...target);
  }

  return (
    <MemberTodo
      headerText={LABELS.HEADER}
      subheaderText={LABELS.SUBHEADER}
      todos={[
        {
          label: LABELS.REVIEW,
          isChecked: data.hasRecentReviews,
          cta() {
            // Without this, an answer younger than its two-minute stale time would be kept and a
            // new review could go unticked. The key is a prefix, so it matches whatever company id
            // follows it.
            void queryClient.invalidateQueries({ queryKey: [QUERY_KEY_HAS_RECENT_REVIEWS] });
            open(EVENT_TYPE.IN_LIFE_OPTIMISATION_REVIEW, REVIEWS_SCREEN, {
              screen: REVIEWS_REQUEST,
            });
          },
        },
        {
          label: LABELS.PLI,
          isChecked: data.hasActivePLI,
          cta: () => open(EVENT_TYPE.IN_LIFE_OPTIMISATION_PLI, INSURANCE_SCREEN),
        },
        {
          label: LABELS.PHOTOS,
          isChecked: data.hasRecentPhoto,
          cta: () => open(EVENT_TYPE.IN_LIFE_OPTIMISATION_PHOTOS, PHOTOS_SCREEN),
        },
        {
          label: LABELS.COVER_IMAGE,
          isChecked: data.hasCoverImage,
          cta: () => open(EVENT_TYPE.IN_LIFE_OPTIMISATION_COVER_IMAGE, PROFILE_SCREEN),
        },
      ]}
    />
  );
}
