// A browser makes room for its keyboard itself.
export { View as KeyboardAvoider } from 'react-native';
