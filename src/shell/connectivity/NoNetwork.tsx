import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, getTestID } from '@bwk/style';
import { View } from 'react-native';
import { NoNetworkIcon } from './NoNetworkIcon';

export function NoNetwork() {
  return (
    <View style={styles.page}>
      <NoNetworkIcon
        width={70}
        height={70}
        style={styles.icon}
        testID={getTestID(NoNetwork.testIds.ICON)}
      />
      <Typography use="title" isCentred>
        You're offline
      </Typography>
      <Typography
        use="bodyRegular"
        isCentred
        style={styles.text}
        testID={getTestID(NoNetwork.testIds.TITLE)}
      >
        Please connect to the internet and try again
      </Typography>
    </View>
  );
}

NoNetwork.testIds = createTestIds('no-network-screen', { ICON: 'icon', TITLE: 'title' });

const styles = createTessalStyles(({ palette }) => ({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.tessal.tokenColorPrimaryWhite,
  },
  icon: { marginBottom: 25 },
  text: { maxWidth: 250, marginTop: 16 },
}));
