/*
 * Shows a strip saying that a newer version is available, with a button to the store and another
 * to close it. It appears while the version check suggests an upgrade and the user hasn't closed
 * it.
 */
import { Button, Icon, Typography } from '@bwk/kit';
import {
  createTessalStyles,
  createTestIds,
  getTestID,
  useMobileSmallScreenMediaQuery,
  useTabletMediaQuery,
} from '@bwk/style';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { openStore } from './openStore';
import { useShouldSuggestUpgrade } from './useVersionCheck';

export function SuggestBanner() {
  // Held in component state alone, so closing lasts as long as this mounted banner. A new mount
  // shows it again if the upgrade is still suggested.
  const [isVisible, setIsVisible] = useState(true);
  const isSmallPhone = useMobileSmallScreenMediaQuery();
  const isTablet = useTabletMediaQuery();

  // The hook stands first so that it runs on every render. With !isVisible in front, closing the
  // banner would skip it, and React requires the same hooks in the same order each time.
  if (!useShouldSuggestUpgrade() || !isVisible) return null;
  return (
    <View
      style={[styles.banner, isSmallPhone && styles.smallBanner]}
      testID={getTestID(SuggestBanner.testIds.ROOT)}
    >
      <Typography use="bodyRegular" style={[styles.text, isTablet && styles.tabletText]}>
        A newer version of the app is available to use
      </Typography>
      <View style={styles.controls}>
        <Button
          label="Update"
          variant="secondary"
          size="small"
          style={styles.control}
          onPress={openStore}
          testID={getTestID(SuggestBanner.testIds.UPGRADE_BUTTON)}
        />
        <Pressable
          onPress={() => setIsVisible(false)}
          hitSlop={10}
          role="button"
          accessibilityLabel="Close"
          style={styles.control}
          testID={getTestID(SuggestBanner.testIds.CLOSE_BUTTON)}
        >
          <Icon name="cross" />
        </Pressable>
      </View>
    </View>
  );
}

SuggestBanner.testIds = createTestIds('suggest-upgrade', {
  UPGRADE_BUTTON: 'upgrade-button',
  CLOSE_BUTTON: 'close-button',
});

/**
 * The text takes the free width through flex: 1, which pushes the controls to the far end and lets
 * a long text wrap instead of moving them.
 */
const styles = createTessalStyles(({ palette: { tessal } }) => ({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 24,
    borderBottomWidth: 1,
    borderBottomColor: tessal.tokenColorLighterGrey,
  },
  smallBanner: { paddingHorizontal: 16 },
  text: { flex: 1, fontSize: 14 },
  tabletText: { fontSize: 16 },
  controls: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end' },
  control: { marginLeft: 16 },
}));
