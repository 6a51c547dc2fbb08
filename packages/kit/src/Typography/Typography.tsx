import { createTessalStyles } from '@bwk/style';
import {
  Children,
  Fragment,
  isValidElement,
  type PropsWithChildren,
  type ReactNode,
  type Ref,
} from 'react';
import { Text, type TextProps } from 'react-native';
import { type TypographyStyleName, textStyles } from './textStyles';

export type { TypographyStyleName };

export type TypographyProps = Omit<TextProps, 'role' | 'accessibilityRole'> & {
  children?: ReactNode;
  ref?: Ref<Text>;
  /** The text style; a name with "header" in it also makes the text a heading for screen readers. */
  use?: TypographyStyleName;
  /** Replaces the look of `use`, not its meaning. */
  useVariant?: TypographyStyleName | null;
  isBranded?: boolean;
  isBrandedSecondary?: boolean;
  isDisabled?: boolean;
  isMuted?: boolean;
  isInverse?: boolean;
  isCentred?: boolean;
};

const testIds = { ROOT: 'kernwell-native-typography' } as const;

export function Typography({
  children,
  use = 'bodyRegular',
  useVariant,
  style,
  isBranded,
  isBrandedSecondary,
  isDisabled,
  isMuted,
  isInverse,
  isCentred,
  ellipsizeMode = 'tail',
  maxFontSizeMultiplier = 2,
  testID = testIds.ROOT,
  ...textProps
}: TypographyProps) {
  return (
    <Text
      {...textProps}
      testID={testID}
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      accessibilityRole={use.toLowerCase().includes('header') ? 'header' : 'none'}
      ellipsizeMode={ellipsizeMode}
      style={[
        styles.default,
        textStyles[useVariant ?? use],
        style,
        isBranded && styles.branded,
        isBrandedSecondary && styles.brandedSecondary,
        isDisabled && styles.disabled,
        isMuted && styles.muted,
        isInverse && styles.inverted,
        isCentred && styles.centre,
      ]}
    >
      {standAlone(children)}
    </Text>
  );
}

Typography.testIds = testIds;

/**
 * A browser's translator replaces each text node. React then changes or removes a text only if it
 * is alone in its element, so texts beside other nodes get elements of their own.
 */
function standAlone(children: ReactNode): ReactNode {
  const nodes = Children.toArray(children);
  if (nodes.every(isText)) return nodes.join('');
  return Children.map(children, node => {
    if (isText(node)) return <Text>{node}</Text>;
    return isValidElement<PropsWithChildren>(node) && node.type === Fragment ? (
      <Text>{standAlone(node.props.children)}</Text>
    ) : (
      node
    );
  });
}

const isText = (node: ReactNode) => typeof node === 'string' || typeof node === 'number';

const styles = createTessalStyles(({ palette: { tessal, system } }) => ({
  default: { fontFamily: 'openSans_regular', color: tessal.tokenColorDarkGrey },
  branded: { color: tessal.tokenColorPrimaryBlue },
  brandedSecondary: { color: tessal.tokenColorPrimaryRed },
  disabled: { color: system.tokenLegacyColorTextDisabled },
  muted: { color: system.tokenLegacyColorTextSecondary },
  inverted: { color: system.tokenLegacyColorTextInverse },
  centre: { textAlign: 'center' },
}));
