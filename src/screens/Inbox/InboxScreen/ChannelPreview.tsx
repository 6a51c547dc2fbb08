/*
 * Draws one chat as a pressable row: initials, name, date, a one-line summary, the unread count
 * and the job that the chat is about. The chat's details come in as props, while hooks add a
 * message that failed to send, the current day and the job. Helpers turn these into text, so the
 * component mainly chooses what to show. A tap stores the channel in a shared atom and then
 * navigates to the channel screen.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { useSetAtom } from 'jotai';
import { Pressable, StyleSheet, View } from 'react-native';
import { CHANNEL_SCREEN } from '@/config';
import { isJobOffered } from '@/screens/Jobs';
import { type ChannelSummary, useFailedMessage } from '@/services/chat';
import { useToday } from '@/services/clock';
import { activeChannelAtom } from '@/state';
import { IconButton } from '../parts/IconButton';
import { formatPreviewDate } from '../rules/chatDates';
import { getNameInitials } from '../rules/getNameInitials';
import { summariseMessage } from '../rules/summariseMessage';
import { JOB_BUTTON, NO_CHATS, NOT_SENT } from '../texts';
import { useChatRelatedJob } from '../useChatRelatedJob';

/**
 * Also the base of the initials' font size: two letters or fewer give 40 / 2 = 20, three give
 * about 13.3, and from four on the floor of 10 holds.
 */
const AVATAR_SIZE = 40;
/**
 * Least width, corner radius and line height of the unread count, so a short number sits in a disc
 * and a longer one widens it into a pill.
 */
const DISC_SIZE = 14;

/** More than two letters must shrink to fit the square. */
const initialsSize = ({ length }: string) => Math.max(10, AVATAR_SIZE / Math.max(2, length));

/** A chat in the inbox. */
export function ChannelPreview({ channel, name, latestMessage, unreadCount }: ChannelSummary) {
  const navigation = useNavigation();
  const now = useToday();
  const setActiveChannel = useSetAtom(activeChannelAtom);
  // A channel without data or a correlation id passes undefined, which keeps the lookup disabled.
  const { data: job } = useChatRelatedJob(channel.data?.correlationId);
  const failedMessage = useFailedMessage(channel.cid);
  // An unsent message outranks the latest one in the summary line, while the date above it stays
  // that of latestMessage.
  const shownMessage = failedMessage ?? latestMessage;
  const initials = getNameInitials(name);

  // The atom is set before navigating, so the channel is already there when the channel screen
  // opens.
  function open() {
    setActiveChannel(channel);
    navigation.navigate(CHANNEL_SCREEN, { cid: channel.cid });
  }

  // The count is compared with zero because a bare 0 would be rendered as text outside a
  // Typography, which React Native refuses. A job without a start label loses that part: the title
  // "Fix tap" gives "Fix tap.", and with the label "Monday" it gives "Fix tap, Monday." The job
  // pill gets no onPress, so tapping it opens the chat like the rest of the row.
  return (
    <Pressable
      role="button"
      onPress={open}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      testID={testIds.ROOT}
    >
      <View aria-hidden style={styles.avatar}>
        <Typography
          use="title"
          isBranded
          numberOfLines={1}
          style={{ fontSize: initialsSize(initials) }}
        >
          {initials}
        </Typography>
      </View>
      <View style={styles.texts}>
        <View style={styles.line}>
          <Typography use="bodyMedium" numberOfLines={1} style={styles.fill}>
            {name}
          </Typography>
          <Typography use="labelRegular" isMuted testID={testIds.DATE}>
            {formatPreviewDate(latestMessage?.createdAt, now)}
          </Typography>
        </View>
        <View style={styles.line}>
          {failedMessage && (
            <Typography use="bodySMSemiBold" isBrandedSecondary>
              {NOT_SENT}
            </Typography>
          )}
          {shownMessage?.isOwn && (
            <Typography use="bodySmall" isMuted>
              You:
            </Typography>
          )}
          <Typography
            use={unreadCount > 0 ? 'bodySMSemiBold' : 'bodySmall'}
            numberOfLines={1}
            style={styles.fill}
          >
            {shownMessage ? summariseMessage(shownMessage) : NO_CHATS}
          </Typography>
          {unreadCount > 0 && (
            <View style={styles.disc}>
              <Typography
                use="numberSmall"
                isInverse
                accessibilityLabel={`${unreadCount} unread`}
                style={styles.count}
                testID={testIds.UNREAD}
              >
                {unreadCount}
              </Typography>
            </View>
          )}
        </View>
        {job && (
          <Typography use="labelRegular" isMuted numberOfLines={2}>
            {`${[job.title, job.preferredStart?.label].filter(Boolean).join(', ')}.`}
          </Typography>
        )}
        {job && isJobOffered(job.status) && (
          <View style={styles.pill}>
            <IconButton size="small" label={JOB_BUTTON} />
          </View>
        )}
      </View>
    </Pressable>
  );
}

const testIds = createTestIds('channel-preview', { DATE: 'date', UNREAD: 'unread' });

/**
 * The fill style takes the width left over in a line, so long names and summaries are cut short
 * and the date and count keep their room.
 */
const styles = createTessalStyles(({ palette: { tessalV3 }, spacing }) => ({
  row: {
    flexDirection: 'row',
    gap: spacing(1.5),
    paddingVertical: spacing(2),
    paddingHorizontal: spacing(3),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: tessalV3.tokenNeutral400,
  },
  pressed: { backgroundColor: tessalV3.tokenDefault100 },
  avatar: {
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: spacing(1),
    backgroundColor: tessalV3.tokenDefault200,
  },
  texts: { flex: 1, gap: spacing(0.25) },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing(0.5) },
  fill: { flex: 1 },
  disc: {
    minWidth: DISC_SIZE,
    paddingHorizontal: spacing(0.5),
    borderRadius: DISC_SIZE,
    backgroundColor: tessalV3.tokenPrimary700,
  },
  count: { lineHeight: DISC_SIZE, textAlign: 'center' },
  pill: { marginTop: spacing(0.75) },
}));
