/** On a phone the system gives every role its keys, and reads every state. */
export { Pressable, Text as PressableText } from 'react-native';
