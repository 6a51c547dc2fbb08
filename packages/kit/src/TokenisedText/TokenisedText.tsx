import { type TextToken, tokeniseText } from '@bwk/style';
import type { ComponentType, ReactNode } from 'react';

export type TokenComponents = Record<TextToken['type'], ComponentType<{ children?: ReactNode }>>;

type TokenisedTextProps = {
  /** A text in which `**` or `__` on both sides mark words as bold. */
  value: string;
  components: TokenComponents;
};

export function TokenisedText({ value, components }: TokenisedTextProps) {
  return <Renderer tokens={[tokeniseText(value)]} components={components} />;
}

type RendererProps = { tokens: TextToken[]; components: TokenComponents };

function Renderer({ tokens, components }: RendererProps) {
  return tokens.map((token, index) => {
    const Component = components[token.type];
    return (
      <Component key={index}>
        {token.type === 'text' ? (
          token.value
        ) : (
          <Renderer tokens={token.children} components={components} />
        )}
      </Component>
    );
  });
}
