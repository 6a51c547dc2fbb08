/*
 * Shows the Labs screen: an introduction with a feedback link in the middle of its sentence, then
 * a switch for each visible lab feature. Configs and the toggle function come from useLabFeatures;
 * a press in a row calls that function with the row's key, and the changed configs come back
 * through the hook.
 */
import { Typography } from '@bwk/kit';
import { PressableText } from '@bwk/kit/Pressable';
import { alpha, createTessalStyles, createTestIds, getTestID } from '@bwk/style';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { IS_WEB } from '@/config';
import type { LabFeatureConfig } from '@/state';
import { FeatureToggle } from './FeatureToggle';
import { handleFeedback } from './handleFeedback';
import {
  BRINDLEWICK_LABS,
  LABS_DESCRIPTION,
  LABS_DESCRIPTION_2,
  LABS_DESCRIPTION_3,
  LABS_SUBHEADING,
} from './texts';
import { useLabFeatures } from './useLabFeatures';

const testIds = createTestIds('labs', {});

/**
 * Keeps the pressed state to itself, so that touching the link redraws the link and not the whole
 * screen.
 */
function FeedbackLink() {
  const [isPressed, setIsPressed] = useState(false);

  return (
    <PressableText
      role="link"
      onPress={handleFeedback}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
    >
      <Typography use="textLinkSmall" style={isPressed ? styles.pressedLink : styles.link}>
        {LABS_DESCRIPTION_2}
      </Typography>
    </PressableText>
  );
}

export function Labs() {
  const { labFeatureConfigs, toggleLabFeatureConfig } = useLabFeatures();
  // Only an explicit true shows a lab; one whose visible flag is missing stays hidden. The type
  // guard gives the filtered list its element type without a cast.
  const labsOnOffer = Object.values(labFeatureConfigs).filter(
    (lab): lab is LabFeatureConfig => lab.visible === true,
  );

  // toggleLabFeatureConfig goes to the rows as it is, since wrapping it in a new function here
  // would defeat their memo.
  return (
    <ScrollView
      style={styles.screen}
      contentContainerStyle={styles.column}
      testID={getTestID(testIds.ROOT)}
    >
      <Typography use="subHeader" isBranded style={styles.heading}>
        {BRINDLEWICK_LABS}
      </Typography>
      <Typography use="bodySmall" isMuted>
        {LABS_DESCRIPTION} <FeedbackLink /> {LABS_DESCRIPTION_3}
      </Typography>
      <Typography use="bodyRegular" isBranded style={styles.subheading}>
        {LABS_SUBHEADING}
      </Typography>
      {labsOnOffer.map(lab => (
        <FeatureToggle key={lab.key} labFeature={lab} onToggle={toggleLabFeatureConfig} />
      ))}
    </ScrollView>
  );
}

Labs.testIds = testIds;

/**
 * The components above may use these styles although they are defined last, because they read them
 * only when they render.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  screen: { flex: 1, backgroundColor: tessal.tokenColorPrimaryWhite },
  column: {
    width: '100%',
    maxWidth: IS_WEB ? 800 : undefined,
    alignSelf: 'center',
    padding: spacing(3),
  },
  heading: { marginBottom: spacing(0.5) },
  subheading: { marginTop: spacing(2) },
  link: { color: tessal.tokenColorSystemLinkBlue },
  pressedLink: { color: alpha(tessal.tokenColorSystemLinkBlue, 0.5) },
}));
