/*
 * Lists links to the notification settings under headings. Job notifications are offered
 * everywhere, while the alerts heading and its push link are left out on the web. A press
 * navigates to the screen whose name the link shows.
 */
import { Icon, Typography } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { ScrollView, View } from 'react-native';
import {
  IS_WEB,
  JOB_NOTIFICATIONS_PREFERENCES_SCREEN,
  type PlainNavigation,
  type PlainScreen,
  PUSH_NOTIFICATION_PREFERENCES_SCREEN,
} from '@/config';

/**
 * Category, ScreenLink and styles are declared further down. That works because this body runs at
 * render, when the whole module has been evaluated.
 */
export const NotificationPreferences = () => (
  <ScrollView
    style={styles.page}
    contentContainerStyle={styles.column}
    testID="notification-preferences"
  >
    <Category name="Feature" />
    <ScreenLink name={JOB_NOTIFICATIONS_PREFERENCES_SCREEN} testID="link-jobs-preferences" />
    {!IS_WEB && (
      <>
        <Category name="Alerts" />
        <ScreenLink name={PUSH_NOTIFICATION_PREFERENCES_SCREEN} testID="link-push-preferences" />
      </>
    )}
  </ScrollView>
);

/**
 * The heading is also part of the test id, as in "category-Feature", so a new wording changes the
 * id too.
 */
const Category = ({ name }: { name: string }) => (
  <View style={styles.row} testID={`category-${name}`}>
    <Typography use="header" useVariant="bodyRegular">
      {name}
    </Typography>
  </View>
);

/**
 * The name is both the visible label and the navigation target. It has to match a route's name,
 * and changing the constant changes the text that members read.
 */
function ScreenLink({ name, testID }: { name: PlainScreen; testID: string }) {
  const navigation = useNavigation<PlainNavigation>();

  return (
    <Pressable
      role="link"
      onPress={() => navigation.navigate(name)}
      style={({ pressed }) => [styles.row, styles.link, pressed && styles.pressed]}
      testID={testID}
    >
      <Typography use="bodyMedium">{name}</Typography>
      <Icon name="chevron-right" size={20} />
    </Pressable>
  );
}

/**
 * Headings and links share the row style, and links add borders and a white background to it. A
 * minimum height, rather than a fixed one, lets a row grow with large text.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  page: { backgroundColor: tessal.tokenColorLightBlue },
  column: { width: '100%', maxWidth: 800, alignSelf: 'center' },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing(3),
  },
  link: {
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  pressed: { backgroundColor: tessal.tokenColorBlueEight },
}));
