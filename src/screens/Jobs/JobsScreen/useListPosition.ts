import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** At the top of a list new jobs show at once; further down the list keeps its place under them. */
export function useListPosition() {
  const [isAtTop, setIsAtTop] = useState(true);

  return {
    maintainVisibleContentPosition: { disabled: isAtTop },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setIsAtTop(nativeEvent.contentOffset.y <= 0),
  };
}
