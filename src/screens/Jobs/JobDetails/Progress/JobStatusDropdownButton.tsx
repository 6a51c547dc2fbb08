/*
 * Draws the strip with the job's current progress and a chevron that hints at the list behind it.
 * It keeps no state: the label, the saving flag and the press handler come from the parent.
 */
import { Icon, Typography } from '@bwk/kit';
import { createTessalStyles, palette } from '@bwk/style';
import { Pressable, View } from 'react-native';
import { Spinner } from '@/components';
import { JOBS_STATUS_PROGRESS } from '../../texts';

interface JobStatusDropdownButtonProps {
  /**
   * The finished label to display, not the status value.
   */
  jobStatusProgressText: string;
  /**
   * While true, the field can't be pressed, is announced as busy and has a spinner of the
   * chevron's size in its place, so the layout doesn't shift.
   */
  isSaving: boolean;
  onPress: () => void;
  testID: string;
}

export const JobStatusDropdownButton = ({
  jobStatusProgressText,
  isSaving,
  onPress,
  testID,
}: JobStatusDropdownButtonProps) => (
  <View style={styles.strip}>
    <Pressable
      accessibilityRole="button"
      aria-busy={isSaving}
      disabled={isSaving}
      style={styles.field}
      onPress={onPress}
      testID={testID}
    >
      <View style={styles.texts}>
        <Typography use="labelRegular" style={styles.caption}>
          {JOBS_STATUS_PROGRESS.JOBS_PROGRESS_TITLE}
        </Typography>
        <Typography use="bodyMedium">{jobStatusProgressText}</Typography>
      </View>
      {isSaving ? (
        <Spinner size={18} />
      ) : (
        <Icon name="chevron-down" size={18} color={palette.tessal.tokenColorBlueGrey} />
      )}
    </Pressable>
  </View>
);

/**
 * The strip carries the background and the bottom border, while the field centred in it grows no
 * wider than 552.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  strip: {
    alignItems: 'center',
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(1.5),
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  field: {
    width: '100%',
    maxWidth: 552,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1),
    borderWidth: 1,
    borderRadius: 4,
    borderColor: tessal.tokenColorLightGrey,
  },
  texts: { flex: 1 },
  caption: { color: tessal.tokenColorBlueGrey },
}));
