import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { useRoute } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { WorkInProgressIllustration } from '@/components';

/** Stands in for a screen that this version of the app does not have. */
export function NotInThisVersion() {
  const { name } = useRoute();

  return (
    <ScrollView contentContainerStyle={styles.content} style={styles.screen}>
      <WorkInProgressIllustration />
      <Typography use="header" isCentred style={styles.title}>
        {name}
      </Typography>
      <Typography use="bodyRegular" isCentred isMuted>
        This page isn't part of this version of the app.
      </Typography>
    </ScrollView>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  screen: { backgroundColor: tessal.tokenColorPrimaryWhite },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing(3),
  },
  title: { marginTop: spacing(3), marginBottom: spacing(1) },
}));
