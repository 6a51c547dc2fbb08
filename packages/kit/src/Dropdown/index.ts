export { OverlayHost as DropdownProvider } from '../overlay/OverlayHost';
export { Dropdown, type DropdownProps } from './Dropdown';
export { DropdownMenu, type DropdownRow } from './DropdownMenu';
export { DropdownSearch } from './DropdownSearch';
export { Radio } from './Radio';
export {
  DropdownFlatList,
  DropdownSearchInput,
  useDropdownInsets,
} from './toolkit';
export { useDropdownSearchState } from './useDropdownSearchState';
