import { Typography } from '@bwk/kit';
import { MapPinArea } from '@bwk/kit/iconography';
import { createTessalStyles } from '@bwk/style';
import { View } from 'react-native';
import { ErrorScreen } from '@/components';

const WORK_RADIUS_DECOMMISSION = {
  TITLE: 'Dynamic Work Radius',
  DESCRIPTION:
    'To optimise your membership, your work radius will now change dynamically according to consumer demand.',
};

/** Members no longer set their radius; old links and pushes still lead here. */
export const DisableWorkRadiusScreen = () => (
  <View style={styles.screen} testID="disable-work-radius">
    <ErrorScreen
      tessalIcon={MapPinArea}
      title={WORK_RADIUS_DECOMMISSION.TITLE}
      testID="disable-work-radius-title"
    >
      <Typography use="bodyRegular" isCentred isMuted style={styles.text}>
        {WORK_RADIUS_DECOMMISSION.DESCRIPTION}
      </Typography>
    </ErrorScreen>
  </View>
);

const styles = createTessalStyles(({ palette, spacing }) => ({
  screen: {
    flex: 1,
    paddingTop: spacing(10),
    backgroundColor: palette.tessal.tokenColorPrimaryWhite,
  },
  text: { maxWidth: spacing(60), marginVertical: spacing(1), padding: spacing(1) },
}));
