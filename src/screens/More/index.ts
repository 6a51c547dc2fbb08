export { generateMainRouteKeys, generateMoreLinks } from './generateMoreLinks';
export { createMoreLinksRoutes } from './routes';
export { useLogOut } from './useLogOut';
export { useOpenMoreLink } from './useOpenMoreLink';
