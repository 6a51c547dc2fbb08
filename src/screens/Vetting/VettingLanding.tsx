/*
 * Lays out a scrolling column of picture and texts above a fixed footer, whose button leads on to
 * the applicant area. The picture is sized from the window, while texts and footer get the
 * matching limit from column. The platform decides whether the button opens a link or a screen of
 * the app.
 */
import { Button, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { Image, ScrollView, useWindowDimensions, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { openExternalLink } from '@/components';
import { config, IS_WEB, VETTING_SCREEN } from '@/config';

const MAX_PICTURE_WIDTH = 800;
/**
 * Width divided by height: a picture 800 wide is 800 * 19 / 48, or about 317, high.
 */
const PICTURE_RATIO = 48 / 19;
/**
 * Taken off the window's width for the margins of both sides together, and added back in column's
 * limit.
 */
const SIDE_ALLOWANCE = 48;

/** Tells an applicant that documents are still missing. */
export function VettingLanding() {
  const navigation = useNavigation();
  const { width: windowWidth } = useWindowDimensions();
  // A window 390 wide gives a picture of 342 by about 135. One 1200 wide would give 1152 and is
  // capped at 800. Both sizes are set outright, so the picture follows when the window is resized
  // or turned.
  const width = Math.min(windowWidth - SIDE_ALLOWANCE, MAX_PICTURE_WIDTH);

  // On the web the area opens as an external link, and the native apps go to VETTING_SCREEN in the
  // same stack, from where the header's arrow leads back here.
  const openApplicantArea = () => {
    if (IS_WEB) void openExternalLink(config.vettingUrl);
    else navigation.navigate(VETTING_SCREEN);
  };

  // The top edge is left out because the stack's header lies above this screen.
  return (
    <SafeAreaView
      edges={['left', 'right', 'bottom']}
      style={styles.screen}
      testID={VettingLanding.testIds.ROOT}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <Image
          accessible
          role="img"
          accessibilityLabel="Photo of a person writing a piece of paper"
          source={require('@/assets/images/vetting/vetting-landing.jpg')}
          style={[styles.picture, { width, height: width / PICTURE_RATIO }]}
        />
        <Typography use="header">It looks like we still need more information from you.</Typography>
        <Typography isMuted testID={VettingLanding.testIds.SUMMARY_PART_1}>
          For us to progress your application, we will need you to upload further documents. This
          includes ID, qualifications, insurance and references.
        </Typography>
        <Typography isMuted testID={VettingLanding.testIds.SUMMARY_PART_2}>
          To upload your documents and view the status of your application, please log in to the
          Applicant Area.
        </Typography>
      </ScrollView>
      <View style={styles.footer}>
        <Button
          label="Log in to continue"
          block
          onPress={openApplicantArea}
          testID={VettingLanding.testIds.LOGIN_BUTTON}
        />
      </View>
    </SafeAreaView>
  );
}

VettingLanding.testIds = createTestIds('vetting-landing', {
  SUMMARY_PART_1: 'summary-part-1',
  SUMMARY_PART_2: 'summary-part-2',
  LOGIN_BUTTON: 'login-button',
});

/** On a wide window, texts and button keep to the picture's width. */
const column = {
  width: '100%',
  maxWidth: MAX_PICTURE_WIDTH + SIDE_ALLOWANCE,
  alignSelf: 'center',
} as const;

/**
 * React Native counts padding as part of the width, so column's limit is 800 + 48 = 848 rather
 * than the picture's bare 800.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  screen: { flex: 1, backgroundColor: tessal.tokenColorPrimaryWhite },
  content: { ...column, padding: spacing(3), gap: spacing(2) },
  picture: { borderRadius: 5 },
  footer: { ...column, padding: spacing(3) },
}));
