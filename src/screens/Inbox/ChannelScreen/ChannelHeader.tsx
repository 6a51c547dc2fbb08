import { Skeleton, Typography } from '@bwk/kit';
import { OverflowMenuAndroid } from '@bwk/kit/iconography';
import { createTessalStyles, palette, spacing } from '@bwk/style';
import { useAtomValue, useSetAtom } from 'jotai';
import { Keyboard, Pressable, useWindowDimensions, View } from 'react-native';
import { useJobDetails } from '@/screens/Jobs';
import { type ChatChannel, getChannelName, usePresence } from '@/services/chat';
import { useToday } from '@/services/clock';
import { activeChannelAtom } from '@/state';
import { formatLastSeenDate } from '../rules/chatDates';
import { leaveChatBottomSheetVisibleAtom } from '../state';
import { LOADING, ONLINE_NOW } from '../texts';

/** The title of the navigation header: who the member is talking to, and whether they are there. */
export function ChannelHeader() {
  const channel = useAtomValue(activeChannelAtom);
  return channel ? <Homeowner channel={channel} /> : <Title name={LOADING} />;
}

function Homeowner({ channel }: { channel: ChatChannel }) {
  const { jobData } = useJobDetails(channel.id!);
  const { isOnline, lastActive } = usePresence(channel);
  const now = useToday();
  return (
    <Title
      name={jobData?.consumerName || getChannelName(channel)}
      presence={isOnline ? ONLINE_NOW : formatLastSeenDate(lastActive, now)}
    />
  );
}

function Title({ name, presence }: { name: string; presence?: string }) {
  const { width } = useWindowDimensions();
  return (
    <View style={[styles.title, { maxWidth: width - spacing(15) }]} testID="channel-header">
      <Typography use="header" useVariant="bodyMedium" numberOfLines={1}>
        {name}
      </Typography>
      {presence ? (
        <Typography use="labelRegular" isMuted numberOfLines={1} style={styles.presence}>
          {presence}
        </Typography>
      ) : (
        <Skeleton width={100} height={10} outerStyle={styles.placeholder} />
      )}
    </View>
  );
}

export function ChannelHeaderRightIcon() {
  const hasChannel = useAtomValue(activeChannelAtom) !== null;
  const setSheetVisible = useSetAtom(leaveChatBottomSheetVisibleAtom);

  function openSheet() {
    Keyboard.dismiss();
    setSheetVisible(true);
  }

  return (
    <Pressable
      role="button"
      accessibilityLabel="Chat options"
      disabled={!hasChannel}
      onPress={openSheet}
      hitSlop={12}
      style={styles.button}
      testID="channel-header-right-icon"
    >
      <OverflowMenuAndroid size={16} color={palette.tessal.tokenColorBlack} />
    </Pressable>
  );
}

const styles = createTessalStyles(() => ({
  title: { marginLeft: spacing(1) },
  presence: { lineHeight: 16 },
  placeholder: { paddingVertical: 3 },
  button: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
}));
