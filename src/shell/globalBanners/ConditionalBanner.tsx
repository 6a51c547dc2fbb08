import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLateComponent } from '@/navigation';
import { useCompanyContext } from '@/session';
import type { GlobalBannerContainerProps } from './GlobalBannerContainer';

const loadBanners = async () => (await import('./GlobalBannerContainer')).GlobalBannerContainer;

/** Lays the banners over the top edge of its children, for companies that have been onboarded. */
export function ConditionalBanner({
  currentRoute,
  children,
}: PropsWithChildren<GlobalBannerContainerProps>) {
  const hasBanners = !!useCompanyContext().companyV2?.achievements?.onboarding;
  const GlobalBannerContainer = useLateComponent(loadBanners);

  return (
    <View style={styles.layer}>
      {children}
      {hasBanners && GlobalBannerContainer ? (
        <GlobalBannerContainer currentRoute={currentRoute} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ layer: { flex: 1 } });
