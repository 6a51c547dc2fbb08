import { Typography, type TypographyProps } from '@bwk/kit';
import { type ParamListBase, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useRef } from 'react';
import { AccessibilityInfo, type Text } from 'react-native';

/** The heading of a screen. An empty one still has the screen's name for screen readers. */
export function HeaderTitle({ children, ...props }: TypographyProps & { children?: string }) {
  const { name } = useRoute();
  const navigation = useNavigation<NativeStackNavigationProp<ParamListBase>>();
  const title = useRef<Text>(null);

  // Phones alone have such transitions. For browsers there is `focusTitle`.
  useEffect(() => {
    const stop = navigation.addListener('transitionEnd', () => {
      stop();
      if (title.current) AccessibilityInfo.sendAccessibilityEvent(title.current, 'focus');
    });
    return stop;
  }, [navigation]);

  return (
    <Typography
      ref={title}
      use="header"
      useVariant="subHeadingSemiBold"
      aria-label={children ? undefined : name}
      {...props}
    >
      {children}
    </Typography>
  );
}
