/*
 * Fills the shared ErrorScreen with an illustration, a message and a button that leaves the page.
 * The button goes back when there is history and otherwise opens a fallback screen, so the member
 * is not stuck on a page that was opened directly.
 */
import { Button, Typography } from '@bwk/kit';
import { createTestIds, palette } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { INSIGHTS_SCREEN, type PlainNavigation, type PlainScreen } from '@/config';
import { ErrorScreen } from '../ErrorScreen/ErrorScreen';
import { NotFoundIllustration } from '../illustrations/NotFoundIllustration';

const NOT_FOUND = {
  DESCRIPTION: "Sorry, we can't find that page",
  BUTTON: 'Go back',
};

interface PageNotFoundProps {
  description?: string;
  /** The screen to open when there is none to go back to. */
  fallbackScreenToNavigate?: PlainScreen;
}

/**
 * Must be rendered inside a navigator, since useNavigation throws without one.
 */
export function PageNotFound({
  description,
  fallbackScreenToNavigate = INSIGHTS_SCREEN,
}: PageNotFoundProps) {
  const navigation = useNavigation<PlainNavigation>();
  // An empty description falls back to the default too, which ?? would not do.
  const text = description || NOT_FOUND.DESCRIPTION;

  const goBack = () => {
    // Opened from a link as the first screen, there is nothing to go back to, so the fallback
    // opens. It is navigated to by name alone and must therefore work without params.
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.navigate(fallbackScreenToNavigate);
  };

  return (
    <ErrorScreen
      ImageUri={NotFoundIllustration}
      style={styles.screen}
      testID={PageNotFound.testIds.ROOT}
    >
      <Typography
        use="subHeader"
        isCentred
        style={styles.description}
        accessibilityLabel={text}
        testID={PageNotFound.testIds.DESCRIPTION}
      >
        {text}
      </Typography>
      <View style={styles.button}>
        <Button
          label={NOT_FOUND.BUTTON}
          accessibilityLabel={NOT_FOUND.BUTTON}
          variant="secondary"
          block
          onPress={goBack}
          testID={PageNotFound.testIds.BUTTON}
        />
      </View>
    </ErrorScreen>
  );
}

PageNotFound.testIds = createTestIds('not-found-screen', {
  DESCRIPTION: 'description',
  BUTTON: 'button',
});

/**
 * The button's wrapper has a fixed width of 216, and block makes the button fill that instead of
 * the screen.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, paddingBottom: 0, backgroundColor: palette.tessal.tokenColorPrimaryWhite },
  description: { marginTop: 24, color: palette.tessal.tokenColorBlueGrey },
  button: { width: 216, marginTop: 24 },
});
