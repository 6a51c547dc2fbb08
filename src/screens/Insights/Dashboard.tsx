import { createTessalStyles } from '@bwk/style';
import { SafeAreaView } from 'react-native-safe-area-context';
import { NotInThisVersion } from '@/screens/NotInThisVersion';
import { SuggestBanner } from '@/screens/Upgrade';

export function Dashboard() {
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <SuggestBanner />
      <NotInThisVersion />
    </SafeAreaView>
  );
}

const styles = createTessalStyles(({ palette: { tessal } }) => ({
  screen: { flex: 1, backgroundColor: tessal.tokenColorPrimaryWhite },
}));
