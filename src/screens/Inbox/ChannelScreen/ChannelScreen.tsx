import { createTessalStyles } from '@bwk/style';
import { useFocusEffect, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useAtom, useAtomValue } from 'jotai';
import { useCallback, useLayoutEffect, useState } from 'react';
import { AppState, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAvoider, Loader, PageNotFound, useIsKeyboardShown } from '@/components';
import { type CHANNEL_SCREEN, INBOX_SCREEN, JOB_DETAILS_SCREEN, type ScreenRoute } from '@/config';
import { isJobAwaitingAnswer } from '@/screens/Jobs';
import {
  type ChatChannel,
  type ChatMessage,
  streamManager,
  useConversation,
  useIsChannelGone,
} from '@/services/chat';
import { useAppStateEffect } from '@/services/connectivity';
import { activeChannelAtom } from '@/state';
import { ChatGuide, useChatGuide } from '../parts/ChatGuide';
import { leaveChatBottomSheetVisibleAtom } from '../state';
import { useChatRelatedJob } from '../useChatRelatedJob';
import { ChannelHeader, ChannelHeaderRightIcon } from './ChannelHeader';
import { ChatInput } from './ChatInput';
import { ChannelJobDetailsHeader } from './Job/ChannelJobDetailsHeader';
import { InterestedInJobCTA } from './Job/InterestedInJobCTA';
import { LeaveChatBottomSheet } from './LeaveChatBottomSheet';
import { MessageList } from './Messages/MessageList';
import { MessageMenu } from './Messages/MessageMenu';
import { useComposer } from './useComposer';

export function ChannelScreen() {
  const navigation = useNavigation();
  const { params } = useRoute<ScreenRoute<typeof CHANNEL_SCREEN>>();
  const [channel, setActiveChannel] = useAtom(activeChannelAtom);
  // Opening another chat sets the atom, also if the member then stays here to keep unsaved work.
  useFocusEffect(
    useCallback(() => {
      const { client } = streamManager.getConnection();
      const opened = client?.activeChannels[params?.cid ?? ''];
      if (opened) setActiveChannel(opened);
    }, [params?.cid, setActiveChannel]),
  );
  const isGone = useIsChannelGone(channel);
  const isBlocking = useAtomValue(leaveChatBottomSheetVisibleAtom);
  // After a link or a reload there is no channel. If the channel goes later, the screen is closing.
  const [wasOpenedEmpty] = useState(!channel);
  const isMissing = channel ? isGone && !isBlocking : wasOpenedEmpty;

  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => !isMissing && <ChannelHeader />,
      headerRight: () => !isMissing && <ChannelHeaderRightIcon />,
    });
  }, [navigation, isMissing]);

  if (isMissing) return <PageNotFound fallbackScreenToNavigate={INBOX_SCREEN} />;
  return channel && <Chat key={channel.cid} channel={channel} />;
}

function Chat({ channel }: { channel: ChatChannel }) {
  const navigation = useNavigation();
  const { bottom, left, right } = useSafeAreaInsets();
  const guide = useChatGuide();
  const { data: job, loading } = useChatRelatedJob(channel.data?.correlationId);
  const { conversation, messages, gapAfter, earlier, readUntil, capabilities } =
    useConversation(channel);
  const composer = useComposer(channel.cid, conversation);
  const [selected, setSelected] = useState<ChatMessage>();
  /** A message as it is now: it may have been edited or deleted since it was chosen. */
  const present = (chosen: ChatMessage) => messages.find(({ id }) => id === chosen.id) ?? chosen;
  // The job's blocks give their room to the messages while the member types.
  const isKeyboardShown = useIsKeyboardShown();
  const shownJob = isKeyboardShown ? undefined : job;

  const isInView = useIsFocused() && !loading;
  const lastSeenId = isInView ? messages.findLast(({ isOwn }) => !isOwn)?.id : undefined;
  const mayMissSome = gapAfter !== undefined;
  useAppStateEffect(
    useCallback(() => {
      if (lastSeenId && AppState.currentState !== 'background') conversation.markRead(mayMissSome);
    }, [conversation, lastSeenId, mayMissSome]),
  );

  return (
    <View
      style={[styles.screen, { paddingBottom: bottom, paddingLeft: left, paddingRight: right }]}
    >
      {loading ? (
        <Loader spinnerSize={48} />
      ) : (
        <KeyboardAvoider style={styles.screen}>
          {shownJob && (
            <ChannelJobDetailsHeader
              job={shownJob}
              onPress={() => navigation.navigate(JOB_DETAILS_SCREEN, { id: shownJob.jobId })}
            />
          )}
          <MessageList
            messages={messages}
            gapAfter={gapAfter}
            readUntil={readUntil}
            earlier={earlier}
            onLoadEarlier={conversation.loadEarlier}
            onRetry={conversation.retry}
            onSelect={setSelected}
          />
          {shownJob && isJobAwaitingAnswer(shownJob) && (
            <InterestedInJobCTA jobId={shownJob.jobId} />
          )}
          <ChatInput
            composer={composer}
            quoted={composer.quoted && present(composer.quoted)}
            canAddPictures={capabilities.includes('upload-file')}
          />
        </KeyboardAvoider>
      )}
      {selected && (
        <MessageMenu
          key={selected.id}
          message={present(selected)}
          capabilities={capabilities}
          conversation={conversation}
          onReply={composer.reply}
          onEdit={composer.edit}
          onClose={() => setSelected(current => (current === selected ? undefined : current))}
        />
      )}
      <LeaveChatBottomSheet channel={channel} />
      <ChatGuide {...guide} />
    </View>
  );
}

const styles = createTessalStyles(({ palette: { tessalV3 } }) => ({
  screen: { flex: 1, backgroundColor: tessalV3.tokenNeutral0 },
}));
