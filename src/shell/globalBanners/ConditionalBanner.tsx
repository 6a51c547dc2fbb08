/*
 * Draws the screens and, above them, a layer of banners that is mounted only when the company data
 * has the onboarding achievement and the banner component has arrived. Until then the screens
 * stand alone.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLateComponent } from '@/navigation';
import { useCompanyContext } from '@/session';
import { useMenuWidth } from '../main/useMenuWidth';
import type { GlobalBannerContainerProps } from './GlobalBannerContainer';

/**
 * The import type above leaves no import at runtime, so this call is what loads the module.
 */
const loadBanners = async () => (await import('./GlobalBannerContainer')).GlobalBannerContainer;

/** Lays the banners over the top edge of the screens, for companies that have been onboarded. */
export function ConditionalBanner({
  currentRoutes,
  children,
}: PropsWithChildren<GlobalBannerContainerProps>) {
  const hasBanners = !!useCompanyContext().companyV2?.achievements?.onboarding;
  const GlobalBannerContainer = useLateComponent(loadBanners);
  const menuWidth = useMenuWidth();

  return (
    <View style={styles.layer}>
      {children}
      {hasBanners && GlobalBannerContainer ? (
        <View style={[StyleSheet.absoluteFill, styles.banners, { left: menuWidth }]}>
          <GlobalBannerContainer currentRoutes={currentRoutes} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * The layer covers the screens, and box-none lets touches beside a banner through to them.
 */
const styles = StyleSheet.create({
  layer: { flex: 1 },
  banners: { pointerEvents: 'box-none' },
});
