import { createTessalStyles } from '@bwk/style';
import { SafeAreaView } from 'react-native-safe-area-context';
import { SuggestBanner } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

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
