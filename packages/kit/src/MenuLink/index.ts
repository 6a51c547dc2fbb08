export { getIconColor, MenuLink, type MenuLinkProps } from './MenuLink';
