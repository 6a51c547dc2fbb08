/*
 * Shows a centred notice with the current route's name as its title. It finds that route among the
 * global routes to learn how the header is set up, and adds a "Go back" button where the header is
 * hidden or has its own left side.
 */
import { Button, Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { useNavigation, useRoute } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { WorkInProgressIllustration } from '@/components';
import { useNavigationLinks } from '@/navigation';

/** Stands in for a screen that this version of the app does not have. */
export function NotInThisVersion() {
  const { name } = useRoute();
  const navigation = useNavigation();
  // A route that isn't among the global ones, or has no options, leaves options undefined. No
  // button is shown then, as the header is taken to be the usual one.
  const { options } = useNavigationLinks().globalRoutes.find(route => route.name === name) ?? {};
  // Some screens bring their own way back in place of the header's.
  const needsWayBack = options?.headerShown === false || !!options?.headerLeft;

  return (
    <ScrollView contentContainerStyle={styles.content} style={styles.screen}>
      <WorkInProgressIllustration />
      <Typography use="header" isCentred style={styles.title}>
        {name}
      </Typography>
      <Typography use="bodyRegular" isCentred isMuted style={styles.text}>
        This page isn't part of this version of the app.
      </Typography>
      {needsWayBack && (
        <Button
          label="Go back"
          variant="secondary"
          style={styles.back}
          onPress={() => navigation.goBack()}
        />
      )}
    </ScrollView>
  );
}

/**
 * With flexGrow the content fills at least the whole height, which centres it, and can still
 * outgrow the screen and scroll.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  screen: { backgroundColor: tessal.tokenColorPrimaryWhite },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing(3),
  },
  text: { maxWidth: 250 },
  back: { width: 216, marginTop: spacing(3) },
  title: { marginTop: spacing(3), marginBottom: spacing(1) },
}));
