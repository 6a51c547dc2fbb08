/** A browser makes room for its keyboard itself. */
export const useKeyboardHeight = () => 0;
