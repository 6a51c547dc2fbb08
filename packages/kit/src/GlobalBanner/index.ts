export { GlobalBanner, type GlobalBannerProps } from './GlobalBanner';
export { GlobalBannerDisplay } from './GlobalBannerDisplay';
