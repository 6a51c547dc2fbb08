import { Skeleton } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { Image } from 'expo-image';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getCategoryImageUrl } from './addresses';

const SIZE = 48;
const DEFAULT_PICTURE = require('@/assets/images/campaigns/default-category.png');
const TEST_IDS = createTestIds('skeleton-thumbnail', { IMAGE: 'image' });

interface ThumbnailProps {
  categoryId: number;
  customStyle?: StyleProp<ViewStyle>;
}

export function CategoryThumbnailWithSkeleton({ categoryId, customStyle }: ThumbnailProps) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');

  return (
    <View aria-hidden style={[styles.box, customStyle]} testID={TEST_IDS.ROOT}>
      {state === 'loading' && <Skeleton width={SIZE} height={SIZE} />}
      <Image
        source={state === 'failed' ? DEFAULT_PICTURE : { uri: getCategoryImageUrl(categoryId) }}
        contentFit="contain"
        onLoad={() => setState(now => (now === 'loading' ? 'loaded' : now))}
        onError={() => setState('failed')}
        style={StyleSheet.absoluteFill}
        testID={TEST_IDS.IMAGE}
      />
    </View>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  box: { width: SIZE, height: SIZE, borderRadius: spacing(1), overflow: 'hidden' },
}));
