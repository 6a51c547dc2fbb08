import { useKeyboardState } from 'react-native-keyboard-controller';

/** How much of the window the keyboard covers. */
export const useKeyboardHeight = () => useKeyboardState(({ height }) => height);
