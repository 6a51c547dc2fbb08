/*
 * Sets a `FormPage` on a full-height backdrop and keeps its content in a centred column. A
 * caller's `contentContainerStyle` has no effect, because the one set here follows the spread
 * props.
 */
import { createTessalStyles, useDesktopMediaQuery } from '@bwk/style';
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IS_WEB } from '@/config';
import { FormPage } from '../FormPage/FormPage';

/** A page of `ContentSegment`s in one column, which wide browsers show centred and framed. */
export function WebStyledScrollView({ testID, ...props }: ComponentProps<typeof FormPage>) {
  const { bottom } = useSafeAreaInsets();
  // The hook stands before `&&` so that it runs on every render, whatever the platform.
  const isFramed = useDesktopMediaQuery() && IS_WEB;

  return (
    <View style={styles.page} testID={testID}>
      <FormPage
        {...props}
        contentContainerStyle={[
          styles.column,
          isFramed ? styles.framed : { paddingBottom: bottom },
        ]}
      />
    </View>
  );
}

/**
 * `framed` follows `column` in the style list, so its wider limit wins: 102 less a padding of 1 on
 * either side leaves the content its 100.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  page: {
    flex: 1,
    backgroundColor: IS_WEB ? tessal.tokenColorLightBlue : tessal.tokenColorPrimaryWhite,
  },
  column: {
    width: '100%',
    maxWidth: spacing(100),
    alignSelf: 'center',
    backgroundColor: tessal.tokenColorLightBlue,
  },
  framed: { maxWidth: spacing(102), paddingHorizontal: spacing(1), paddingVertical: spacing(3) },
}));
