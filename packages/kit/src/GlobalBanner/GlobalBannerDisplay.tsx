import { DelayedStatusBar } from './DelayedStatusBar';
import { GlobalBanner, type GlobalBannerProps } from './GlobalBanner';
import { GlobalBannerAnimation } from './GlobalBannerAnimation';

type GlobalBannerDisplayProps = {
  /** In order of importance: only the first shows. */
  banners: (GlobalBannerProps & { id: string })[];
};

export function GlobalBannerDisplay({ banners: [banner] }: GlobalBannerDisplayProps) {
  return (
    <>
      <DelayedStatusBar animated delay={500} style={banner ? 'light' : 'dark'} />
      {banner ? (
        <GlobalBannerAnimation key={banner.id}>
          <GlobalBanner {...banner} />
        </GlobalBannerAnimation>
      ) : null}
    </>
  );
}

GlobalBannerDisplay.displayName = 'GlobalBannerDisplay';
