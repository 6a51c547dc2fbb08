/** On a phone the system gives every role its keys, and reads every state. */
export { Pressable } from 'react-native';
