export { Dropdown, type DropdownProps } from './Dropdown';
export { DropdownMenu, type DropdownRow } from './DropdownMenu';
export { DropdownSearch } from './DropdownSearch';
export { Radio } from './Radio';
export {
  DropdownFlatList,
  DropdownProvider,
  DropdownSearchInput,
  useDropdownInsets,
} from './toolkit';
export { useDropdownSearchState } from './useDropdownSearchState';
