import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TapShield } from '../overlay';
import { DelayedStatusBar } from './DelayedStatusBar';
import { GlobalBanner, type GlobalBannerProps } from './GlobalBanner';
import { GlobalBannerAnimation } from './GlobalBannerAnimation';

type GlobalBannerDisplayProps = {
  /** In order of importance: only the first shows. */
  banners: (GlobalBannerProps & { id: string })[];
};

export function GlobalBannerDisplay({ banners: [banner] }: GlobalBannerDisplayProps) {
  const { top } = useSafeAreaInsets();

  return (
    <>
      <DelayedStatusBar animated delay={500} style={banner ? 'light' : 'dark'} />
      {banner ? (
        <GlobalBannerAnimation key={banner.id}>
          <GlobalBanner {...banner} />
        </GlobalBannerAnimation>
      ) : null}
      {/* The second tap of a double tap on a banner's cross would press the header beneath. */}
      <View key={`${banner?.id} shield`} style={[styles.cross, { top }]}>
        <TapShield />
      </View>
    </>
  );
}

GlobalBannerDisplay.displayName = 'GlobalBannerDisplay';

const styles = StyleSheet.create({
  cross: { position: 'absolute', right: 0, width: 56, height: 56, pointerEvents: 'box-none' },
});
