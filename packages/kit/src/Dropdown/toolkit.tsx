export {
  BottomSheetFlatList as DropdownFlatList,
  BottomSheetTextInput as DropdownSearchInput,
} from '@gorhom/bottom-sheet';
export { useSafeAreaInsets as useDropdownInsets } from 'react-native-safe-area-context';
