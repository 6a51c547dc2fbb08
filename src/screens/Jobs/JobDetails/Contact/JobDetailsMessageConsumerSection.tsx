/*
 * Offers a button that opens the chat about a job, for chat jobs in an app that has the chat
 * screen. The outer component decides whether the section shows at all, and the inner one looks up
 * the channel and opens it.
 */
import { Button, Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { useSetAtom } from 'jotai';
import { ContentSegment } from '@/components';
import { CHANNEL_SCREEN } from '@/config';
import { useHasScreen } from '@/navigation';
import type { Lead } from '@/schemas';
import { activeChannelAtom, useJobRelatedChannel } from '@/state';
import { getIsChatJob } from '../../rules/leadTags';

/** Leads to the chat with the homeowner. */
export function JobDetailsMessageConsumerSection({ job }: { job: Lead }) {
  // The hook has to stay on the left of &&: on the right it would run for some jobs and not for
  // others, which breaks React's rule on the order of hooks.
  const isInChat = useHasScreen(CHANNEL_SCREEN) && getIsChatJob(job);
  return isInChat ? <MessageConsumer job={job} /> : null;
}

/**
 * Until the job's channel is found, the section shows with its button disabled.
 */
function MessageConsumer({ job: { consumerName, correlationId } }: { job: Lead }) {
  const navigation = useNavigation();
  const channel = useJobRelatedChannel(correlationId);
  const setActiveChannel = useSetAtom(activeChannelAtom);

  function openChat() {
    if (!channel) return;
    // The active channel is set before navigating, so it is already in place when the chat screen
    // opens.
    setActiveChannel(channel);
    navigation.navigate(CHANNEL_SCREEN, { cid: channel.cid });
  }

  return (
    <ContentSegment style={styles.section}>
      <Typography use="bodyMedium" isCentred selectable>
        {consumerName}
      </Typography>
      <Button
        label="Message"
        variant="outlineMuted"
        textStyle={styles.label}
        block
        isDisabled={!channel}
        onPress={openChat}
      />
    </ContentSegment>
  );
}

const styles = createTessalStyles(({ palette, spacing }) => ({
  section: { gap: spacing(2) },
  label: { color: palette.tessal.tokenColorSystemLinkBlue },
}));
