import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { View } from 'react-native';
import { CAMPAIGN_DETAILS } from '../texts';
import { layout } from './layout';

export const DataError = ({ testID }: { testID: string }) => (
  <View style={[layout.page, styles.area]}>
    <Typography use="bodySmall" isCentred testID={testID}>
      {CAMPAIGN_DETAILS.DATA_ERROR}
    </Typography>
  </View>
);

const styles = createTessalStyles(({ spacing }) => ({
  area: { justifyContent: 'center', padding: spacing(3) },
}));
