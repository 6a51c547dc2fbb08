import { GlobalBannerDisplay } from '@bwk/kit';
import { useGlobalBanners } from './useGlobalBanners';

export interface GlobalBannerContainerProps {
  /** The innermost focused route; empty until the navigation is ready. */
  currentRoute: string;
}

export const GlobalBannerContainer = ({ currentRoute }: GlobalBannerContainerProps) => (
  <GlobalBannerDisplay banners={useGlobalBanners(currentRoute)} />
);
