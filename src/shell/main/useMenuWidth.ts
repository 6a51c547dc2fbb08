import { MainNavigationType, useFittingNavType, useMainNavType } from '@/navigation';

/** What the side menu takes of the window's width. */
export function useMenuWidth() {
  const hasMenu = useMainNavType() === MainNavigationType.DRAWER;
  // A phone that was turned in the middle of some work stays here, without room for the menu.
  const hasRoom = useFittingNavType() === MainNavigationType.DRAWER;
  // The library's own width would take nearly half of the narrowest window.
  return hasMenu && hasRoom ? 300 : 0;
}
