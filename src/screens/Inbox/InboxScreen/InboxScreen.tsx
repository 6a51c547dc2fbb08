/*
 * Shows the member's chats under a title, together with the introductory guide. Each time the
 * screen gains focus it clears the active channel and calls the stream manager's retry. The list
 * is a component of its own that mounts only when there is a client, and it chooses between an
 * error, a loader, an empty notice and the rows.
 */
import { Typography } from '@bwk/kit';
import { Inbox } from '@bwk/kit/iconography';
import { createTessalStyles } from '@bwk/style';
import { useFocusEffect } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { useSetAtom } from 'jotai';
import { useCallback } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorScreen, Loader, PageFooter } from '@/components';
import { SOMETHING_WENT_WRONG, TRY_AGAIN } from '@/config';
import { streamManager, useChannelList, useStreamManager } from '@/services/chat';
import { activeChannelAtom } from '@/state';
import { ChatGuide, useChatGuide } from '../parts/ChatGuide';
import { NO_CHATS, NO_CHATS_HINT, TITLE } from '../texts';
import { ChannelPreview } from './ChannelPreview';

export function InboxScreen() {
  const { client } = useStreamManager();
  const { top, left, right } = useSafeAreaInsets();
  const guide = useChatGuide();
  const setActiveChannel = useSetAtom(activeChannelAtom);
  // useCallback keeps the function the same between renders; a new one each time would make the
  // focus effect run again after every render.
  useFocusEffect(useCallback(() => setActiveChannel(null), [setActiveChannel]));
  useFocusEffect(streamManager.retry);

  // Stands below the hooks, which must run in the same order on each render.
  if (!client) return null;
  return (
    <View style={[styles.screen, { paddingTop: top, paddingLeft: left, paddingRight: right }]}>
      <Typography use="header" style={styles.header}>
        {TITLE}
      </Typography>
      <View style={styles.list}>
        <ChannelList client={client} />
      </View>
      <ChatGuide {...guide} />
    </View>
  );
}

function ChannelList({ client }: { client: Parameters<typeof useChannelList>[0] }) {
  const { channels, more, loadMore } = useChannelList(client);

  // Must come before the loader check: if the first load fails while channels is still undefined,
  // the loader would hide the way to retry. With rows present, the footer gets the failed state
  // instead.
  if (!channels?.length && more === 'failed') {
    return (
      <ErrorScreen title={SOMETHING_WENT_WRONG} message={TRY_AGAIN} handleRefresh={loadMore} />
    );
  }
  if (!channels) return <Loader />;
  if (channels.length === 0) {
    return (
      <ErrorScreen
        tessalIcon={Inbox}
        title={NO_CHATS}
        message={NO_CHATS_HINT}
        testID="inbox-empty"
      />
    );
  }
  // Reaching the end loads more only in the state 'some', so after a failure it is the footer's
  // retry, not scrolling, that asks again.
  return (
    <FlashList
      data={channels}
      keyExtractor={({ channel }) => channel.cid}
      renderItem={({ item }) => <ChannelPreview {...item} />}
      onEndReached={more === 'some' ? loadMore : undefined}
      onEndReachedThreshold={0.5}
      // Otherwise the list scrolls along when a chat moves to the top, which then is out of sight.
      maintainVisibleContentPosition={{ disabled: true }}
      ListFooterComponent={<PageFooter nextPage={more} onRetry={loadMore} />}
      testID="channel-list"
    />
  );
}

const styles = createTessalStyles(({ palette: { tessalV3 }, spacing }) => ({
  screen: { flex: 1, backgroundColor: tessalV3.tokenNeutral0 },
  header: { marginHorizontal: spacing(3), marginTop: spacing(2), marginBottom: spacing(1) },
  list: { flex: 1 },
}));
