import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCompanyContext } from '@/session';
import { useLateComponent } from '../useLateComponent';
import type { GlobalBannersProps } from './GlobalBanners';

const loadBanners = async () => (await import('./GlobalBanners')).GlobalBanners;

/** Lays the banners over the top edge of its children, for companies that have been onboarded. */
export function ConditionalBanner({
  currentRoute,
  children,
}: PropsWithChildren<GlobalBannersProps>) {
  const hasBanners = !!useCompanyContext().companyV2?.achievements?.onboarding;
  const GlobalBanners = useLateComponent(loadBanners);

  return (
    <View style={styles.layer}>
      {children}
      {hasBanners && GlobalBanners ? <GlobalBanners currentRoute={currentRoute} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ layer: { flex: 1 } });
