/*
 * Lists the feature flags that can be overridden, one row for each, below an introduction. The
 * hook supplies both the entries and the setter; the list keeps no state of its own and passes the
 * setter down to the rows.
 */
import { createTessalStyles, createTestIds, getTestID } from '@bwk/style';
import { FlatList } from 'react-native';
import { Separator } from '@/components';
import { OverrideFeatureFlagsHeader } from './OverrideFeatureFlagsHeader';
import { OverrideFeatureRow } from './OverrideFeatureRow';
import { useOverrideFeatureFlags } from './useOverrideFeatureFlags';

const testIds = createTestIds('override-feature-flags', {});

export function OverrideFeatureFlags() {
  // Without any configs the list is empty and only the header shows.
  const { overrideConfigs = {}, setOverride } = useOverrideFeatureFlags();

  return (
    <FlatList
      testID={getTestID(testIds.ROOT)}
      style={styles.screen}
      contentContainerStyle={styles.column}
      data={Object.entries(overrideConfigs)}
      keyExtractor={([key]) => key}
      ListHeaderComponent={OverrideFeatureFlagsHeader}
      ItemSeparatorComponent={Separator}
      renderItem={({ item }) => (
        <OverrideFeatureRow overrideItem={item} setOverride={setOverride} />
      )}
    />
  );
}

// Hangs the ids on the component, so that whoever imports it can find its elements.
OverrideFeatureFlags.testIds = testIds;

const styles = createTessalStyles(({ palette, spacing }) => ({
  screen: { flex: 1, backgroundColor: palette.tessal.tokenColorPrimaryWhite },
  column: { width: '100%', maxWidth: 800, alignSelf: 'center', paddingHorizontal: spacing(2) },
}));
