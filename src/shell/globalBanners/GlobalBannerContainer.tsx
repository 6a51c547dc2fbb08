import { GlobalBannerDisplay } from '@bwk/kit';
import { useGlobalBanners } from './useGlobalBanners';

export interface GlobalBannerContainerProps {
  /** The focused route and those that it lies in; empty until the navigation is ready. */
  currentRoutes: string[];
}

export const GlobalBannerContainer = ({ currentRoutes }: GlobalBannerContainerProps) => (
  <GlobalBannerDisplay banners={useGlobalBanners(currentRoutes)} />
);
