/*
 * Hosts the gallery: a row of page names on top and the chosen page in a scroll view below. The
 * address hash picks the first page; after that `pageName` decides both which name is drawn as
 * plain text and which component is rendered. The gesture, safe area and dropdown providers wrap
 * everything, so the pages can use components that rely on them. It reads `location` and
 * `history`, so it needs a browser.
 */
import { DropdownProvider, Icon, TextLink, Typography } from '@bwk/kit';
import { iconFont } from '@bwk/kit/iconography';
import { emulateBackKey } from '@bwk/kit/overlay';
import { createTessalStyles } from '@bwk/style';
import { OpenSans_400Regular } from '@expo-google-fonts/open-sans/400Regular';
import { OpenSans_600SemiBold } from '@expo-google-fonts/open-sans/600SemiBold';
import { OpenSans_700Bold } from '@expo-google-fonts/open-sans/700Bold';
import { useFonts } from 'expo-font';
import { type ComponentType, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Banners } from './Banners';
import { Basics } from './Basics';
import { Buttons } from './Buttons';
import { Cards } from './Cards';
import { Choices } from './Choices';
import { Feedback } from './Feedback';
import { Fields } from './Fields';
import { Labels } from './Labels';
import { Menus } from './Menus';
import { Overlays } from './Overlays';

// Runs once when the module loads, ahead of the first render.
emulateBackKey();

/**
 * The key is at once the link text, the hash and the lookup key, and the order here is the order
 * of the links. A new page needs only an entry here and its import.
 */
const pages: Record<string, ComponentType> = {
  Basics,
  Buttons,
  Choices,
  Fields,
  Labels,
  Menus,
  Cards,
  Feedback,
  Banners,
  Overlays,
};

/** Every component of the kit in its states, for developers. `/gallery#Buttons` opens that page. */
export default function Gallery() {
  // The keys are the family names under which the fonts are registered, so they must match the
  // `fontFamily` names used in styles.
  const [areFontsLoaded] = useFonts({
    Icons: iconFont,
    openSans_regular: OpenSans_400Regular,
    'openSans_semi-bold': OpenSans_600SemiBold,
    openSans_bold: OpenSans_700Bold,
  });
  // `#Buttons` gives `Buttons`; without a hash, the empty string falls through to `Basics`.
  const [pageName, setPageName] = useState(location.hash.slice(1) || 'Basics');
  const Page = pages[pageName] ?? Basics;
  // Stays below the hooks, so that they run in the same order on each render.
  if (!areFontsLoaded) return null;

  const open = (name: string) => {
    // Replaces the entry instead of adding one, so Back doesn't step through pages. It fires no
    // `hashchange`, hence the state is set by hand as well.
    history.replaceState(history.state, '', `#${name}`);
    setPageName(name);
  };

  // The scroll view is keyed by page name, so a change of page mounts a new one that starts at the
  // top.
  return (
    <GestureHandlerRootView style={styles.root}>
      <SafeAreaProvider>
        <DropdownProvider>
          <View style={styles.root}>
            <View style={styles.pageNames}>
              <Icon name="storefront" />
              {Object.keys(pages).map(name =>
                name === pageName ? (
                  <Typography key={name} use="bodyMedium">
                    {name}
                  </Typography>
                ) : (
                  <TextLink key={name} label={name} onPress={() => open(name)} />
                ),
              )}
            </View>
            <ScrollView key={pageName} contentContainerStyle={styles.page}>
              <Page />
            </ScrollView>
          </View>
        </DropdownProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const styles = createTessalStyles(({ palette, spacing }) => ({
  root: { flex: 1 },
  pageNames: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: spacing(2),
    rowGap: spacing(0.5),
    padding: spacing(2),
    borderBottomWidth: 1,
    borderColor: palette.tessal.tokenColorLighterGrey,
  },
  page: { flexGrow: 1, padding: spacing(2) },
}));
