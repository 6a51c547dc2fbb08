import 'react-native';

declare module 'react-native' {
  interface PressableStateCallbackType {
    /** Only reported in browsers. */
    readonly hovered?: boolean;
  }

  interface ViewProps {
    /** Only called in browsers. */
    onKeyDown?: (event: {
      currentTarget: Element;
      nativeEvent: { key: string };
      preventDefault: () => void;
    }) => void;
  }
}
