export { generateMainRouteKeys, generateMoreLinks } from './generateMoreLinks';
export type { MoreLink, MoreLinksSection } from './moreLinksSections';
export { createMoreLinksRoutes } from './routes';
export { useLogOut } from './useLogOut';
export { useOpenMoreLink } from './useOpenMoreLink';
