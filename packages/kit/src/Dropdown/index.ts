export { OverlayHost as DropdownProvider } from '../overlay/OverlayHost';
export { Dropdown, type DropdownProps } from './Dropdown';
export type { DropdownRow } from './DropdownMenu';
export { DropdownSearch } from './DropdownSearch';

export { useDropdownSearchState } from './useDropdownSearchState';
