import type { ReactNode } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { useCardName } from './useCardName';

interface CardButtonProps {
  /** The kind of card. Screen readers say no more than this without the `summary`. */
  label: string;
  /** What a phone reads out after the label; a browser reads the card's own texts. */
  summary: (string | null | undefined)[];
  onPress: () => void;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A card that is one button as a whole. */
export function CardButton({ label, summary, children, style, ...button }: CardButtonProps) {
  const name = useCardName();
  return (
    <Pressable
      {...button}
      {...name.card}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={summary.filter(Boolean).join('. ')}
    >
      <View {...name.content} style={style}>
        {children}
      </View>
    </Pressable>
  );
}
