import { createTestIds, getTestID, spacing } from '@bwk/style';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderTitle } from './HeaderTitle';

interface MobileNavigationHeaderTitleProps {
  children: string;
  hasLeftButton?: boolean;
  hasRightButton?: boolean;
}

/** Stays in the middle of the window, clear of the buttons beside it. */
export function MobileNavigationHeaderTitle({
  children,
  hasLeftButton = false,
  hasRightButton = false,
}: MobileNavigationHeaderTitleProps) {
  const { width } = useWindowDimensions();
  const { left, right } = useSafeAreaInsets();
  const side = spacing(hasLeftButton || hasRightButton ? 8 : 2) + Math.max(left, right);

  return (
    <View
      style={{ maxWidth: width - 2 * side }}
      testID={getTestID(MobileNavigationHeaderTitle.testIds.ROOT)}
    >
      <HeaderTitle
        isCentred
        numberOfLines={2}
        testID={getTestID(MobileNavigationHeaderTitle.testIds.TEXT)}
      >
        {children}
      </HeaderTitle>
    </View>
  );
}

MobileNavigationHeaderTitle.testIds = createTestIds('mobile-navigation-header-title', {
  TEXT: 'text',
});
