// The sheet's own text input throws in browsers when it loses focus.
export { TextInput as FieldInput } from 'react-native';
