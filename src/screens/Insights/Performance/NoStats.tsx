/*
 * Fills the place of the channel figures with a description, a picture of locked charts and,
 * except on iOS, a button that leads to the membership screen. Showing it is logged as one event
 * and pressing the button as another.
 */
import { Button, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, useMobileMediaQuery } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { AspectRatioImage } from '@/components';
import { IS_IOS, MY_MEMBERSHIP_SCREEN } from '@/config';
import { EVENT_TYPE } from '@/services/telemetry';
import { logClicked, useLogViewed } from '../events';
import { NO_STATS } from '../texts';
import { Widget } from '../Widget';

const testIds = createTestIds('noStats', {
  HEADER: 'header',
  DESCRIPTION: 'description',
  IMAGE: 'image',
  UPGRADE_BUTTON: 'upgradeButton',
});

/** Stands where the figures would, for a plan that has none. */
export function NoStats() {
  const navigation = useNavigation();
  // Only affects the picture: anything wider than a phone gets side margins, so the image doesn't
  // fill the widget.
  const isPhone = useMobileMediaQuery();
  useLogViewed(EVENT_TYPE.LEAD_CHANNEL_FOMO_WIDGET);

  // Logs before navigating, so the click is recorded while this screen is still the current one.
  function handleUpgradeButtonPress() {
    logClicked(EVENT_TYPE.LEAD_CHANNEL_FOMO_UPGRADE);
    navigation.navigate(MY_MEMBERSHIP_SCREEN);
  }

  // The aspect ratio 654 / 581, about 1.13, fixes the picture's height from its width. The picture
  // has a spoken label because its message, that the charts are locked, is otherwise only visual.
  return (
    <Widget header={NO_STATS.HEADER} headerTestID={testIds.HEADER} testID={testIds.ROOT}>
      <Typography use="bodySmall" testID={testIds.DESCRIPTION}>
        {NO_STATS.DESCRIPTION}
      </Typography>
      <View style={[styles.picture, !isPhone && styles.widePicture]}>
        <AspectRatioImage
          source={require('@/assets/images/dashboard/no-stats.png')}
          aspectRatio={654 / 581}
          accessible
          role="img"
          accessibilityLabel="Charts behind a padlock"
          testID={testIds.IMAGE}
        />
      </View>
      {!IS_IOS && (
        <Button
          block
          variant="secondary"
          label={NO_STATS.UPGRADE_BUTTON_LABEL}
          onPress={handleUpgradeButtonPress}
          testID={testIds.UPGRADE_BUTTON}
        />
      )}
    </Widget>
  );
}

// Lets tests and other modules use the IDs through the component.
NoStats.testIds = testIds;

const styles = createTessalStyles(({ spacing }) => ({
  picture: { marginVertical: spacing(1) },
  widePicture: { marginHorizontal: spacing(7) },
}));
