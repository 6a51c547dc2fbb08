export { generateMainRouteKeys, generateMoreLinks } from './generateMoreLinks';

export { useLogOut } from './useLogOut';
export { useOpenMoreLink } from './useOpenMoreLink';
