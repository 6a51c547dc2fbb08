export {
  BottomSheetFlatList as DropdownFlatList,
  BottomSheetModalProvider as DropdownProvider,
  BottomSheetTextInput as DropdownSearchInput,
} from '@gorhom/bottom-sheet';
export { useSafeAreaInsets as useDropdownInsets } from 'react-native-safe-area-context';
