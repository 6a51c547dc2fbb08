import { Icon, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { View } from 'react-native';

const testIds = createTestIds('info-box', {});

/** Says that the Reviews team is still at work on something. */
export const InfoBox = ({ message, iconColor }: { message: string; iconColor: string }) => (
  <View style={styles.box} testID={testIds.ROOT}>
    <Icon name="warning-circle-fill" size={14} color={iconColor} />
    <Typography use="textLinkSmallBold" style={styles.message}>
      {message}
    </Typography>
  </View>
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1),
    marginTop: spacing(1),
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1),
    borderWidth: 1,
    borderRadius: spacing(1),
    borderColor: tessal.tokenColorLightGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  message: { flexShrink: 1 },
}));
