/*
 * Shows a conversation as an inverted list. The messages come oldest first and are reversed, so
 * that index 0 and offset 0 are at the lower edge, scrolling back in time raises the offset, and
 * the footer stands above the oldest message. Rows report their heights into a ref, and each
 * scroll event adds them up to find the day at the upper edge. That day brings up both the
 * floating label and the button to the latest message. Without messages, a notice or a loader
 * takes the list's place.
 */
import { Icon, Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { isSameDay } from 'date-fns/isSameDay';
import { useEffect, useRef, useState } from 'react';
import {
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  View,
} from 'react-native';
import { Loader, PageFooter, Spinner } from '@/components';
import type { ChatMessage, useConversation } from '@/services/chat';
import { useToday } from '@/services/clock';
import { formatMessageDay } from '../../rules/chatDates';
import { NO_CHATS } from '../../texts';
import { MessageBubble } from './MessageBubble';

/** Nearer to the end than this, the list follows new messages. */
const NEAR_END = 120;

/**
 * Picked from what useConversation returns, so these props keep to the hook's own types.
 */
interface MessageListProps
  extends Pick<
    ReturnType<typeof useConversation>,
    'messages' | 'gapAfter' | 'readUntil' | 'earlier'
  > {
  onLoadEarlier: () => void;
  onSelect: (message: ChatMessage) => void;
  onRetry: (message: ChatMessage) => void;
}

/** Upside down, so that it begins at the latest message and earlier pages don't move it. */
export function MessageList({
  messages,
  gapAfter,
  readUntil,
  earlier,
  onLoadEarlier,
  onSelect,
  onRetry,
}: MessageListProps) {
  const list = useRef<FlatList<ChatMessage>>(null);
  // Kept by message id, because indexes shift with each new message. It is a ref and not state, so
  // that measuring a row doesn't draw the list again.
  const heights = useRef(new Map<string, number>());
  /** The day at the upper edge, while the member reads earlier messages. */
  const [topDay, setTopDay] = useState<number>();
  const now = useToday();

  // A copy: messages itself stays in order, and followScroll relies on messages[0] being the
  // oldest.
  const latestFirst = messages.toReversed();
  // Set just while the latest message is on its way. The effect depends on the id, so the list
  // jumps down when a message begins to be sent, even from far back in the history, and stays put
  // on other renders.
  const sendingId = latestFirst[0]?.delivery === 'sending' ? latestFirst[0].id : undefined;
  useEffect(() => {
    if (sendingId) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [sendingId]);

  // The hooks stand above this return, since React needs the same ones to run on each render.
  if (messages.length === 0) {
    return (
      <View style={styles.empty}>
        {gapAfter === undefined ? <Typography isMuted>{NO_CHATS}</Typography> : <Loader />}
      </View>
    );
  }

  // Keeps the earlier time while the day is the same. The state is then unchanged, and scrolling
  // within one day doesn't draw the list again.
  const showDay = (time: number) =>
    setTopDay(shown => (shown !== undefined && isSameDay(shown, time) ? shown : time));

  // By the rows' own heights: in browsers the list's idea of what is in view lags behind new rows.
  function followScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    // Offset 0 is the latest message, so a small offset means that the member is at the end, and
    // the floating day and the button go away.
    const { contentOffset, layoutMeasurement } = nativeEvent;
    if (contentOffset.y <= NEAR_END) return setTopDay(undefined);
    let rest = contentOffset.y + layoutMeasurement.height;
    for (const { id, createdAt } of latestFirst) {
      // Rest starts as the distance from the lower end of the list to the upper edge of the view.
      // With an offset of 300, a view of 600 and rows of 400, it goes from 900 to 500, 100 and
      // -300, so the third latest message gives the day. A row not yet measured counts as 0 and is
      // passed by.
      rest -= heights.current.get(id) ?? 0;
      if (rest <= 0) return showDay(createdAt);
    }
    // The rows add up to less than the distance, as when the footer is at the upper edge, so the
    // oldest message gives the day.
    showDay(messages[0]?.createdAt ?? 0);
  }

  function renderMessage({ item, index }: { item: ChatMessage; index: number }) {
    // The list runs backwards in time, so the next index holds the message before. The oldest one
    // loaded has no before, and the latest has no after.
    const [before, after] = [latestFirst[index + 1], latestFirst[index - 1]];
    // The oldest message loaded gets its date only once there is nothing earlier. Until then, the
    // next page may bring more of the same day, and the date would stand in the middle of it.
    const beginsDay = before ? !isSameDay(before.createdAt, item.createdAt) : earlier === 'none';
    // The measured view also wraps the date and the spinner, so the height is all the room that
    // the message takes in the list.
    return (
      <View onLayout={({ nativeEvent }) => heights.current.set(item.id, nativeEvent.layout.height)}>
        {beginsDay && (
          <Typography use="labelRegular" isCentred style={styles.day} testID="date-separator">
            {formatMessageDay(item.createdAt, now)}
          </Typography>
        )}
        <MessageBubble
          message={item}
          isRead={item.isOwn && item.createdAt <= readUntil}
          endsGroup={
            !after || after.isOwn !== item.isOwn || !isSameDay(after.createdAt, item.createdAt)
          }
          onSelect={onSelect}
          onRetry={onRetry}
        />
        {item.id === gapAfter && after?.delivery === 'sent' && (
          <View style={styles.gap}>
            <Spinner size={24} />
          </View>
        )}
      </View>
    );
  }

  // The end of the list asks for more just while earlier is 'some'; in its other states the
  // footer's retry is the way on. NEAR_END serves the list's own following as well as
  // followScroll, so the button shows where new messages are no longer followed.
  return (
    <View style={styles.fill}>
      <FlatList
        ref={list}
        inverted
        data={latestFirst}
        keyExtractor={({ id }) => id}
        renderItem={renderMessage}
        onEndReached={earlier === 'some' ? onLoadEarlier : undefined}
        onEndReachedThreshold={1}
        ListFooterComponent={<PageFooter nextPage={earlier} onRetry={onLoadEarlier} />}
        maintainVisibleContentPosition={{
          minIndexForVisible: 0,
          autoscrollToTopThreshold: NEAR_END,
        }}
        onScroll={followScroll}
        scrollEventThrottle={50}
        keyboardShouldPersistTaps="handled"
        testID="message-list"
      />
      {topDay !== undefined && (
        <>
          <View style={styles.floatingDay}>
            <Typography use="labelRegular" style={styles.dayText}>
              {formatMessageDay(topDay, now)}
            </Typography>
          </View>
          <Pressable
            role="button"
            accessibilityLabel="Go to the latest message"
            onPress={() => list.current?.scrollToOffset({ offset: 0, animated: false })}
            style={styles.toLatest}
          >
            <Icon name="chevron-down" size={20} />
          </Pressable>
        </>
      )}
    </View>
  );
}

/**
 * The label and the button share one floating look. The label lets touches through, so a drag that
 * begins on it still scrolls the list.
 */
const styles = createTessalStyles(({ palette: { tessalV3 }, spacing }) => {
  const floating = {
    position: 'absolute',
    borderWidth: 1,
    borderRadius: spacing(3),
    borderColor: tessalV3.tokenNeutral400,
    backgroundColor: tessalV3.tokenNeutral0,
  } as const;
  return {
    fill: { flex: 1 },
    empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    day: { paddingVertical: spacing(1), color: tessalV3.tokenNeutral800 },
    gap: { alignItems: 'center', padding: spacing(2) },
    dayText: { color: tessalV3.tokenNeutral800 },
    floatingDay: {
      ...floating,
      top: spacing(1),
      alignSelf: 'center',
      paddingHorizontal: spacing(1.5),
      paddingVertical: spacing(0.25),
      pointerEvents: 'none',
    },
    toLatest: { ...floating, right: spacing(1.5), bottom: spacing(1.5), padding: spacing(1.25) },
  };
});
