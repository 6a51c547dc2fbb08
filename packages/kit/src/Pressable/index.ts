export { Pressable, PressableText } from './Pressable';
