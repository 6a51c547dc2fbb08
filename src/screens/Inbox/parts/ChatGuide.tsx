/*
 * Shows a short introduction to chat, page by page. The hook holds whether the guide is open and
 * lets useShowOnce open it; its result is passed on as the component's props, and the component
 * draws the pages only while its screen has focus. Closing the guide just resets that flag.
 */
import type { GuidePage } from '@bwk/kit';
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { FeatureGuide, useShowOnce } from '@/components';
import { STORAGE_KEY_CHAT_GUIDE_VIEWED } from '@/config';
import { EVENT_TYPE } from '@/services/telemetry';

/**
 * Returns a renderer rather than an element, so the image is built only when the guide calls it.
 * That is also why it can use styles, which is defined further down.
 */
const picture = (source: number, label: string) => () => (
  <Image
    accessible
    role="img"
    accessibilityLabel={label}
    source={source}
    resizeMode="contain"
    style={styles.picture}
  />
);

const PAGES: GuidePage[] = [
  {
    header: "You're trying out a new app experience",
    text: 'A quick step-by-step guide (2 mins read).',
    buttonLabel: 'Get started',
    renderImage: picture(
      require('@/assets/images/inbox/chat_onboarding_1.png'),
      'A phone with a list of chats',
    ),
  },
  {
    title: 'Chat to homeowners in the app',
    text: "Get the ball rolling in a single chat. Once you've expressed interest in a lead, you can start sending messages to the homeowner to understand more about the work.",
    renderImage: picture(
      require('@/assets/images/inbox/chat_onboarding_2.png'),
      'A chat with a picture of a tap',
    ),
  },
  {
    title: 'Coming soon! Save time through quick reply',
    text: "To speed up the process, we'll suggest replies for you to send. No need to type out the same messages every time you speak to someone new! Watch this space...",
    buttonLabel: 'Finish',
    renderImage: picture(
      require('@/assets/images/inbox/chat_onboarding_3.png'),
      'Three suggested replies',
    ),
  },
];

const EVENTS = {
  page: EVENT_TYPE.INBOX_GUIDE,
  skipped: EVENT_TYPE.INBOX_GUIDE_SKIPPED,
  finished: EVENT_TYPE.INBOX_GUIDE_FINISHED,
};

/** The guide shows once on a device, on whichever chat screen is opened first. */
export function useChatGuide() {
  // Starts hidden, so nothing is drawn before useShowOnce has called back.
  const [isVisible, setIsVisible] = useState(false);
  useShowOnce(STORAGE_KEY_CHAT_GUIDE_VIEWED, () => setIsVisible(true));
  return { isVisible, onClose: () => setIsVisible(false) };
}

export function ChatGuide({ isVisible, onClose }: ReturnType<typeof useChatGuide>) {
  // The guide covers the whole app, and the member may have gone elsewhere while chat connected.
  const isFocused = useIsFocused();
  // Losing focus hides the guide without calling onClose: isVisible stays true, and the guide is
  // drawn again when the screen regains focus.
  return isVisible && isFocused ? (
    <FeatureGuide pages={PAGES} events={EVENTS} onClose={onClose} />
  ) : null;
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });
