import { Guide, type GuidePage } from '@bwk/kit';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { STORAGE_KEY_CHAT_GUIDE_VIEWED } from '@/config';
import { deviceStore } from '@/services/deviceStore';
import { ANALYTICS_ACTION_TYPE, COMPONENT_TYPE, EVENT_TYPE, logEvent } from '@/services/telemetry';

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

const onView = (page: number) => {
  logEvent(
    `${EVENT_TYPE.INBOX_GUIDE}_${COMPONENT_TYPE.SCREEN}${page}_${ANALYTICS_ACTION_TYPE.VIEWED}`,
  );
};

/** The guide shows once on a device, on whichever chat screen is opened first. */
export function useChatGuide() {
  const [isVisible, setIsVisible] = useState(false);

  useEffect(() => {
    async function showOnce() {
      if (await deviceStore.read(STORAGE_KEY_CHAT_GUIDE_VIEWED)) return;
      setIsVisible(true);
      await deviceStore.write(STORAGE_KEY_CHAT_GUIDE_VIEWED, 'true');
    }
    showOnce().catch(() => {});
  }, []);

  return {
    isVisible,
    onView,
    onFinish() {
      setIsVisible(false);
      logEvent(EVENT_TYPE.INBOX_GUIDE_FINISHED);
    },
    onSkip(page: number) {
      setIsVisible(false);
      logEvent(EVENT_TYPE.INBOX_GUIDE_SKIPPED, { drop_off_screen: `screen_${page}` });
    },
  };
}

export function ChatGuide({ isVisible, ...callbacks }: ReturnType<typeof useChatGuide>) {
  // It covers the whole app, and the member may have gone elsewhere while the chat connected.
  const isFocused = useIsFocused();
  return isVisible && isFocused ? <Guide data={PAGES} {...callbacks} /> : null;
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });
