/*
 * Turns seven facts about a member into the six steps of the checklist. Each step carries what the
 * widget needs to draw it, log it, remember it and open its screen. Nothing is stored here:
 * Onboarding builds the list once to record progress and again to draw it, the second time with a
 * quote seen earlier counted in.
 */
import {
  ACCREDITATIONS_SCREEN,
  INSURANCE_SCREEN,
  PHOTOS_SCREEN,
  PROFILE_DESCRIPTION_SCREEN,
  QUOTES_SCREEN,
  REVIEWS_REQUEST,
  REVIEWS_SCREEN,
  type ScreenTarget,
  STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_ACCREDS,
  STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_DESCRIPTION,
  STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_PHOTOS,
  STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_PLI,
  STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_QUOTE,
  STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_REVIEW,
} from '@/config';
import { EVENT_TYPE, type EventParams } from '@/services/telemetry';
import { NEW_MEMBER_TODO_LABELS as LABELS, NO_REQUIRED_ACCREDS_ADDITIONAL_MESSAGE } from '../texts';

export interface OnboardingData {
  hasReviews: boolean;
  hasCreatedAQuote: boolean;
  hasProfileDescription: boolean;
  hasActivePLI: boolean;
  hasPhotos: boolean;
  /**
   * Also true when no accreditation is required, so that the step can't block completion.
   */
  hasAccreditations: boolean;
  hasNoRequiredAccreds: boolean;
}

export interface OnboardingStep {
  /**
   * Serves as the row's key in MemberTodo, so no two steps may share one.
   */
  label: string;
  additionalMessage?: string;
  isChecked: boolean;
  /** The device key under which the step's completion is noted as logged. */
  marker: string;
  /**
   * The stem of the event name: logging adds the action, as in "onboarding_todo_quote_completed".
   */
  eventType: string;
  /**
   * Sent with both the click and the completion.
   */
  eventParams?: EventParams;
  /** Made for each press: a nested navigator ignores a parameters object that it has seen. */
  getTarget: () => ScreenTarget;
}

/**
 * The order here is the order on screen within the open and the ticked steps, as Onboarding's sort
 * is stable and moves only ticked ones down.
 */
export const getOnboardingSteps = (data: OnboardingData): OnboardingStep[] => [
  {
    label: LABELS.REVIEW,
    isChecked: data.hasReviews,
    marker: STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_REVIEW,
    eventType: EVENT_TYPE.ONBOARDING_TODO_REVIEW,
    // The pair is spread into navigate: the screen first, then its parameters, which name the
    // nested screen to open.
    getTarget: () => [REVIEWS_SCREEN, { screen: REVIEWS_REQUEST }],
  },
  {
    label: LABELS.QUOTE,
    isChecked: data.hasCreatedAQuote,
    marker: STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_QUOTE,
    eventType: EVENT_TYPE.ONBOARDING_TODO_QUOTE,
    getTarget: () => [QUOTES_SCREEN],
  },
  {
    label: LABELS.DESCRIPTION,
    isChecked: data.hasProfileDescription,
    marker: STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_DESCRIPTION,
    eventType: EVENT_TYPE.ONBOARDING_TODO_DESCRIPTIONS,
    getTarget: () => [PROFILE_DESCRIPTION_SCREEN],
  },
  {
    label: LABELS.PLI,
    isChecked: data.hasActivePLI,
    marker: STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_PLI,
    eventType: EVENT_TYPE.ONBOARDING_TODO_PLI,
    getTarget: () => [INSURANCE_SCREEN],
  },
  {
    label: LABELS.PHOTOS,
    isChecked: data.hasPhotos,
    marker: STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_PHOTOS,
    eventType: EVENT_TYPE.ONBOARDING_TODO_PHOTOS,
    getTarget: () => [PHOTOS_SCREEN],
  },
  {
    label: data.hasNoRequiredAccreds ? LABELS.NO_REQUIRED_ACCREDS : LABELS.ACCREDS,
    additionalMessage: data.hasNoRequiredAccreds
      ? NO_REQUIRED_ACCREDS_ADDITIONAL_MESSAGE
      : undefined,
    isChecked: data.hasAccreditations,
    marker: STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_ACCREDS,
    eventType: EVENT_TYPE.ONBOARDING_TODO_ACCREDS,
    eventParams: { has_no_required_accreditations: data.hasNoRequiredAccreds },
    getTarget: () => [ACCREDITATIONS_SCREEN],
  },
];
