import { Typography } from '@bwk/kit';
import { createTestIds, getTestID } from '@bwk/style';
import { StyleSheet, View } from 'react-native';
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

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  icon: { marginBottom: 25 },
  text: { maxWidth: 250, marginTop: 16 },
});
