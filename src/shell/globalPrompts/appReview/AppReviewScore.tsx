/*
 * Turns a pending event from `useAppReviewScore` into a native alert and renders nothing itself. A
 * positive answer goes on to the store review, a negative one to a second alert that offers an
 * email. Each answer to the first alert also calls `handleDismissModal`, which stores the date and
 * clears the pending event, so that later events can be considered again.
 */
import { useEffect, useEffectEvent } from 'react';
import { sendEmail } from '@/components';
import { IS_ANDROID } from '@/config';
import { type AlertButton, showAlert } from '@/services/alert';
import { canRequestReview, requestStoreReview } from '@/services/device';
import {
  ANALYTICS_ACTION_TYPE,
  captureException,
  EVENT_TYPE,
  logEvent,
} from '@/services/telemetry';
import { useUserContext } from '@/session';
import { bodyTemplate, emailTo, subject } from './feedbackEmail';
import { useAppReviewScore } from './useAppReviewScore';

const { NEED_WORK_MODAL, REVIEW_MODAL, REVIEW_MODAL_FLOW_COMPLETE, REVIEW_MODAL_REVIEW_ERROR } =
  EVENT_TYPE;
const { CLICKED, VIEWED } = ANALYTICS_ACTION_TYPE;

interface AlertContext {
  /** After which the member is asked. */
  event: string;
  companyId?: number;
  /** The member put the question off. */
  handleDismiss: () => void;
  /** Records that the member was asked. */
  handleDismissModal: () => void;
}

/**
 * Its caller doesn't wait for it, so a failure is logged and captured here instead of being
 * rethrown. A device that can't offer a review gets an event name of its own.
 */
async function askForStoreReview(eventName: string) {
  try {
    if (await canRequestReview()) {
      await requestStoreReview();
      logEvent(REVIEW_MODAL_FLOW_COMPLETE, { eventName });
    } else {
      logEvent(`${REVIEW_MODAL_REVIEW_ERROR}_not_available`, { eventName });
    }
  } catch (error) {
    logEvent(REVIEW_MODAL_REVIEW_ERROR, { eventName });
    captureException(error);
  }
}

/**
 * The first alert's button records the answer itself, so neither button here has to, and "Cancel"
 * only logs.
 */
function handleNeedWork({ event: eventName, companyId }: AlertContext) {
  logEvent(`${NEED_WORK_MODAL}_${VIEWED}`, { eventName });
  showAlert(
    'Thanks for your feedback',
    "We'd love to hear how we can make your experience better, please send us an email with your thoughts",
    [
      {
        text: 'Cancel',
        onPress: () => logEvent(`${NEED_WORK_MODAL}_negative_${CLICKED}`, { eventName }),
      },
      {
        text: 'Send',
        onPress() {
          sendEmail({ to: emailTo, subject, body: bodyTemplate(eventName, companyId) });
          logEvent(`${NEED_WORK_MODAL}_positive_${CLICKED}`, { eventName });
        },
      },
    ],
  );
}

function createAlertButtons(context: AlertContext): AlertButton[] {
  const { event: eventName, handleDismiss, handleDismissModal } = context;
  // Built anew for each alert, so the in-place `reverse()` below can't affect another one.
  const buttons = [
    {
      text: "It's been great",
      onPress() {
        logEvent(`${REVIEW_MODAL}_positive_${CLICKED}`, { eventName });
        handleDismissModal();
        askForStoreReview(eventName);
      },
    },
    {
      text: 'Needs work',
      onPress() {
        // The follow-up works from the event name in `context`, so clearing the pending event
        // afterwards doesn't disturb it.
        handleNeedWork(context);
        logEvent(`${REVIEW_MODAL}_negative_${CLICKED}`, { eventName });
        handleDismissModal();
      },
    },
    { text: 'Ask me later', onPress: handleDismiss },
  ];
  // Android lists them from the other end.
  return IS_ANDROID ? buttons.reverse() : buttons;
}

/** Asks how the app is doing, right after the member got something done. */
export function AppReviewScore() {
  const { companyId } = useUserContext();
  const { showAppReviewModalForEvent: event, handleDismissModal } = useAppReviewScore();

  // An effect event sees the current `companyId` and `handleDismissModal` without making them
  // dependencies. Otherwise the handler, which is new on each render, would raise the alert again.
  const ask = useEffectEvent((eventName: string) => {
    // Serves both "Ask me later" and the alert's own dismissal. Putting the question off is
    // recorded like an answer, so it starts the same 30 and 90 day waits.
    const handleDismiss = () => {
      logEvent(`${REVIEW_MODAL}_dismissed_${CLICKED}`, { eventName });
      handleDismissModal();
    };
    logEvent(`${REVIEW_MODAL}_${VIEWED}`, { eventName });
    showAlert(
      'How was your experience using the Brindlewick app today?',
      '',
      createAlertButtons({ event: eventName, companyId, handleDismiss, handleDismissModal }),
      handleDismiss,
    );
  });
  useEffect(() => {
    // Runs when the event changes: once when it is set, and without effect when it is cleared.
    if (event) ask(event);
  }, [event]);

  return null;
}
