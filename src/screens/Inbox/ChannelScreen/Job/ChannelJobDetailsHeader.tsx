/*
 * Draws a strip with the job's title, the label of its preferred start when it has one, and an
 * icon button that hands the press to the caller. It holds no state: all that it shows comes from
 * the job it is given.
 */
import { Typography } from '@bwk/kit';
import { Briefcase } from '@bwk/kit/iconography';
import { createTessalStyles } from '@bwk/style';
import { StyleSheet, View } from 'react-native';
import type { Lead } from '@/schemas';
import { IconButton } from '../../parts/IconButton';
import { JOB_DETAILS } from '../../texts';

/** The job that the chat is about. */
export function ChannelJobDetailsHeader({ job, onPress }: { job: Lead; onPress: () => void }) {
  // The texts take the width that the button leaves (flex: 1), so a long title wraps to a second
  // line and is then cut, and the button keeps its place.
  return (
    <View style={styles.block} testID="channel-job-details-header">
      <View style={styles.texts}>
        <Typography use="title" numberOfLines={2}>
          {job.title}
        </Typography>
        {job.preferredStart && (
          <Typography use="labelRegular" isMuted>
            {job.preferredStart.label}
          </Typography>
        )}
      </View>
      <IconButton tessalIcon={Briefcase} label={JOB_DETAILS} onPress={onPress} />
    </View>
  );
}

const styles = createTessalStyles(({ palette: { tessalV3 }, spacing }) => ({
  block: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1.5),
    paddingVertical: spacing(1.5),
    paddingHorizontal: spacing(2),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: tessalV3.tokenNeutral400,
    backgroundColor: tessalV3.tokenDefault100,
  },
  texts: { flex: 1 },
}));
