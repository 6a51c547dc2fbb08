import { type TextToken, tokeniseText } from '@bwk/style';
import type { ComponentType, ReactNode } from 'react';

type TokenComponent = ComponentType<{ children?: ReactNode }>;

export type TokenComponents = {
  container: TokenComponent;
  bold: TokenComponent;
  /** Without it, plain text stands in the container as it is. */
  text?: TokenComponent;
};

type TokenisedTextProps = {
  /** A text in which `**` or `__` on both sides mark words as bold. */
  value: string;
  components: TokenComponents;
};

export function TokenisedText({ value, components }: TokenisedTextProps) {
  const draw = (token: TextToken): ReactNode => {
    const Component = components[token.type];
    const content = token.type === 'text' ? token.value : token.children.map(draw);
    return Component ? <Component key={token.start}>{content}</Component> : content;
  };
  return draw(tokeniseText(value));
}
