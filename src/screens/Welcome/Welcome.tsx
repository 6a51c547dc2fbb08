/*
 * Draws the start screen of somebody signed out: sky and tradesperson at the back, and logo,
 * log-in button and sign-up link in front. useLogIn supplies the action and its state: isReady and
 * isLoggingIn steer the button, while isSigningIn swaps the whole screen for the loader. On a
 * desktop-wide web window the figure keeps to the right half and the sign-up texts change colour
 * to suit the white ground.
 */
import { Button, TextLink, Typography } from '@bwk/kit';
import { createTessalStyles, getTestID, useDesktopMediaQuery } from '@bwk/style';
import { useWindowDimensions, View } from 'react-native';
import Svg, { LinearGradient, Rect, Stop } from 'react-native-svg';
import { BrindlewickLogo, Loader, openExternalLink } from '@/components';
import { IS_IOS, IS_WEB, SIGN_UP_URL } from '@/config';
import { useNetwork } from '@/services/connectivity';
import { useLogIn } from './useLogIn';
import { WelcomeHero } from './WelcomeHero';

/** In a lower window, such as a phone on its side, the figure would cover the logo. */
const HERO_HEIGHT = 568;

/** The sky and, in front of it, the tradesperson. */
function Background() {
  const { width, height } = useWindowDimensions();
  // Stricter than higher than wide: 390 by 844 counts, as 844 is above 585, but 768 by 1024
  // doesn't, as it would need more than 1152.
  const isPortrait = height > width * 1.5;
  // The hook stands left of && so that it is called whatever IS_WEB says.
  const isDesktopWeb = useDesktopMediaQuery() && IS_WEB;
  // In a tall window "slice" fills the whole area and crops the drawing, and elsewhere "meet"
  // shows all of it, resting on the lower edge. Below 568 the figure goes but the ellipse stays,
  // so the sign-up texts keep their dark ground. The desktop web shows the figure at any height,
  // because there it stands beside the logo and not behind it.
  return (
    <View style={styles.background} aria-hidden>
      <Svg width="100%" height="100%" style={styles.background}>
        <LinearGradient
          id="sky"
          gradientUnits="userSpaceOnUse"
          x1={0}
          y1={height * 0.25}
          x2={width * 0.5}
          y2={height}
        >
          <Stop stopColor="#BFD5EB" />
          <Stop offset={0.7} stopColor="#BFD5EB" stopOpacity={0} />
        </LinearGradient>
        <Rect width={width} height={height} fill="url(#sky)" />
      </Svg>
      <WelcomeHero
        style={[
          styles.hero,
          isDesktopWeb ? { width: width / 2 } : { width, minHeight: HERO_HEIGHT },
        ]}
        preserveAspectRatio={isPortrait ? 'xMidYMid slice' : 'xMidYMax meet'}
        isEllipseVisible={!isDesktopWeb}
        isTraderVisible={isDesktopWeb || height >= HERO_HEIGHT}
      />
    </View>
  );
}

/**
 * Without the hero's dark blue ellipse, as on the desktop web, these texts lie on the white
 * container and need dark colours. Elsewhere they lie on the ellipse and are inverted.
 */
function SignUp() {
  const isOnWhite = useDesktopMediaQuery() && IS_WEB;
  return (
    <>
      <Typography use="bodyRegular" isInverse={!isOnWhite} allowFontScaling={false}>
        Not a Brindlewick member?
      </Typography>
      <TextLink
        label="Sign up"
        onPress={() => openExternalLink(SIGN_UP_URL)}
        isInverse={!isOnWhite}
        labelStyle={isOnWhite && styles.darkLink}
        hitSlop={{ top: 10, right: 10, bottom: 10, left: 10 }}
        testID={getTestID('signup-link')}
      />
    </>
  );
}

export function Welcome() {
  const { isOnline } = useNetwork();
  const { logIn, isReady, isLoggingIn, isSigningIn } = useLogIn();
  const isDesktopWeb = useDesktopMediaQuery() && IS_WEB;

  // Must stay below the hooks, which have to run on every render. A failed sign-in sets
  // isSigningIn back, and the form returns.
  if (isSigningIn) return <Loader />;
  // An unknown connection (null) disables the button just as being offline does. On iOS the
  // sign-up link is left out, but its View remains and holds the space, so the button sits at the
  // same height on each platform.
  return (
    <View style={styles.container}>
      <Background />
      <View style={[styles.top, isDesktopWeb && styles.topOnDesktop]}>
        <BrindlewickLogo style={styles.logo} />
        <Typography use="pageHeader" isCentred style={styles.tagline}>
          For tradespeople
        </Typography>
      </View>
      <View style={styles.button}>
        <Button
          block
          label={isReady ? 'Log in' : 'Loading...'}
          onPress={logIn}
          isDisabled={!isReady || isLoggingIn || !isOnline}
          isLoading={isLoggingIn}
          testID={getTestID('login-button')}
        />
      </View>
      <View style={styles.signUp}>{!IS_IOS && <SignUp />}</View>
    </View>
  );
}

const styles = createTessalStyles(({ palette, spacing }) => ({
  container: {
    flex: 1,
    padding: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.tessal.tokenColorPrimaryWhite,
  },
  background: { position: 'absolute', inset: 0, overflow: 'hidden' },
  hero: { position: 'absolute', right: 0, bottom: 0, height: '100%' },
  top: { flex: 1, marginTop: 50, alignItems: 'center' },
  topOnDesktop: { maxHeight: 200 },
  logo: { width: 250, height: 38 },
  tagline: { width: 250, marginTop: spacing(1) },
  button: { width: '100%', maxWidth: 300, marginBottom: 20 },
  signUp: { flex: 0.15, minHeight: 52, alignItems: 'center' },
  darkLink: { color: palette.tessal.tokenColorDarkGrey },
}));
