/*
 * Draws one message: its pictures, the message it quotes, its text or a notice that it was
 * deleted, and a line with its marks and time. A long press, a click made by keys and the
 * accessibility action all meet in select, which hands the message to onSelect. A message that
 * failed gets a row below the bubble with its own way to retry. Nothing is kept in state here, so
 * what shows follows from the props and the window's size.
 */
import { Icon, Typography } from '@bwk/kit';
import { createTessalStyles, palette } from '@bwk/style';
import { format } from 'date-fns/format';
import { memo } from 'react';
import { Keyboard, Pressable, useWindowDimensions, View } from 'react-native';
import type { ChatMessage } from '@/services/chat';
import { MESSAGE_DELETED, NOT_SENT, RETRY } from '../../texts';
import { MessagePicture, PICTURE_SHAPE } from './MessagePicture';
import { MessageText } from './MessageText';
import { QuotedMessage } from './QuotedMessage';

/** What a bubble leaves free of the window's width. */
const SIDE_ALLOWANCE = 72;

/**
 * React Native reports just the actions that are listed, so onAccessibilityAction needs this
 * entry. It stands outside the component so that each render passes the same array.
 */
const ACTIVATE = [{ name: 'activate' }];

const { tessalV3 } = palette;

interface MessageBubbleProps {
  message: ChatMessage;
  /**
   * MessageList sets this for the member's own messages that are no newer than readUntil.
   */
  isRead: boolean;
  /** The last of several messages that one side wrote in a row. */
  endsGroup: boolean;
  onSelect: (message: ChatMessage) => void;
  onRetry: (message: ChatMessage) => void;
}

/**
 * Memo compares the props one by one by identity. A changed message must therefore come as a new
 * object, since a field changed in place would not be drawn, and the callbacks should stay the
 * same between renders for memo to save any work.
 */
export const MessageBubble = memo(function MessageBubble({
  message,
  isRead,
  endsGroup,
  onSelect,
  onRetry,
}: MessageBubbleProps) {
  const { isOwn, isDeleted, delivery, quoted, pictures, files } = message;
  // The hook, unlike a size read once, draws the bubble again when the phone is turned.
  const { width, height } = useWindowDimensions();
  // A picture takes at most half of the window's height, also on a phone turned sideways.
  const widest = pictures.length > 0 ? (height / 2) * PICTURE_SHAPE : width;
  // In a window of 390 by 844, a picture may be 844 / 2 * 4 / 3, about 563 wide, so the side
  // allowance decides: 390 - 72 = 318. Turned sideways, 390 / 2 * 4 / 3 = 260 is less than 844 -
  // 72 = 772, and the picture is 260 wide and 195 high, half of the window.
  const maxWidth = Math.min(width - SIDE_ALLOWANCE, widest);
  // A picture's frame has a ratio but no width of its own, so a bubble with pictures has to set a
  // width and not just a limit.
  const isFullWidth = pictures.length > 0 || (!quoted && files.length === 0);

  function select() {
    // All ways into the menu pass this check, so a deleted message and one still being sent open
    // none. A failed one does.
    if (isDeleted || delivery === 'sending') return;
    Keyboard.dismiss();
    onSelect(message);
  }

  return (
    <View
      style={[styles.row, isOwn && styles.ownRow, endsGroup && styles.lastRow]}
      testID="message"
    >
      <Pressable
        onLongPress={select}
        delayLongPress={350}
        // A tap does nothing, but keys and screen readers can't hold: a browser counts no click for them.
        onPress={press => {
          // A browser counts pointer clicks from 1 in detail and gives 0 for a click made by a key
          // or a screen reader. An event without that field does nothing here.
          if ('detail' in press && press.detail === 0) select();
        }}
        accessibilityActions={ACTIVATE}
        onAccessibilityAction={select}
        accessibilityHint="Touch and hold for options"
        style={[
          styles.bubble,
          isOwn ? styles.own : styles.theirs,
          endsGroup && (isOwn ? styles.ownTail : styles.theirTail),
          isFullWidth ? { width: maxWidth } : { maxWidth },
        ]}
      >
        {pictures.map(({ uri }, index) => (
          <MessagePicture key={index} uri={uri} onLongPress={select} />
        ))}
        <View style={styles.content}>
          {quoted && <QuotedMessage message={quoted} />}
          {isDeleted ? (
            <Typography isMuted style={styles.deleted}>
              {MESSAGE_DELETED}
            </Typography>
          ) : (
            <MessageText message={message} />
          )}
          <View style={styles.details}>
            {message.isPinned && (
              <Typography use="labelSemiBold" isBranded>
                Pinned
              </Typography>
            )}
            {message.isEdited && !isDeleted && (
              <Typography use="labelRegular" style={styles.detail}>
                Edited
              </Typography>
            )}
            {isOwn && !isDeleted && delivery !== 'failed' && (
              <Status isSending={delivery === 'sending'} isRead={isRead} />
            )}
            {message.createdAt > 0 && (
              <Typography use="labelRegular" style={styles.detail}>
                {format(message.createdAt, 'HH:mm')}
              </Typography>
            )}
          </View>
        </View>
      </Pressable>
      {delivery === 'failed' && (
        <View role="alert" style={styles.details}>
          <Icon name="warning-circle-fill" size={16} color={tessalV3.tokenPrimary700} />
          <Typography use="bodySmall" isBrandedSecondary>
            {NOT_SENT}
          </Typography>
          <Pressable
            role="button"
            onPress={() => onRetry(message)}
            hitSlop={8}
            style={styles.retry}
          >
            <Typography use="textLinkUnderlineSMSemiBold" isBranded>
              {RETRY}
            </Typography>
          </Pressable>
        </View>
      )}
    </View>
  );
});

/**
 * Makes three states out of two flags: a clock-like icon while sending, one tick once sent, and
 * two ticks once read.
 */
function Status({ isSending, isRead }: { isSending: boolean; isRead: boolean }) {
  // Sending wins over read: with both flags true, the icon, the colour and the label are those of
  // a message on its way.
  const isSeen = isRead && !isSending;
  const color = isSeen ? tessalV3.tokenDefault500 : tessalV3.tokenNeutral600;
  const label = isSeen ? 'Read' : 'Sent';
  return (
    <View accessible role="img" aria-label={isSending ? 'Sending' : label} style={styles.status}>
      <Icon name={isSending ? 'timelapse' : 'check'} size={14} color={color} />
      {isSeen && <Icon name="check" size={14} color={color} style={styles.secondTick} />}
    </View>
  );
}

/**
 * In a style array the later entry wins, so lastRow has to follow row in order to widen the space
 * below a group from spacing(0.5) to spacing(1.5). The negative margin of secondTick draws the two
 * ticks partly over each other.
 */
const styles = createTessalStyles(({ spacing }) => ({
  row: { alignItems: 'flex-start', paddingHorizontal: spacing(2), paddingBottom: spacing(0.5) },
  ownRow: { alignItems: 'flex-end' },
  lastRow: { paddingBottom: spacing(1.5) },
  // Holding a bubble opens its menu: a browser would select the text.
  bubble: { borderRadius: 12, overflow: 'hidden', userSelect: 'none' },
  own: { backgroundColor: tessalV3.tokenDefault200 },
  theirs: { borderWidth: 1, borderColor: tessalV3.tokenNeutral200 },
  ownTail: { borderBottomRightRadius: 0 },
  theirTail: { borderBottomLeftRadius: 0 },
  content: {
    gap: spacing(0.25),
    paddingTop: spacing(1),
    paddingBottom: spacing(0.5),
    paddingHorizontal: spacing(1.5),
  },
  deleted: { fontStyle: 'italic' },
  details: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: spacing(0.5),
  },
  detail: { color: tessalV3.tokenNeutral600 },
  status: { flexDirection: 'row' },
  secondTick: { marginLeft: -spacing(1) },
  retry: { padding: spacing(0.5) },
}));
