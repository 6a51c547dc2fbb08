import { GlobalBannerDisplay } from '@bwk/kit';
import { useGlobalBanners } from './useGlobalBanners';

export interface GlobalBannersProps {
  /** The innermost focused route; empty until the navigation is ready. */
  currentRoute: string;
}

export const GlobalBanners = ({ currentRoute }: GlobalBannersProps) => (
  <GlobalBannerDisplay banners={useGlobalBanners(currentRoute)} />
);
