/*
 * Shows a message as a summary of at most two lines in a tinted box; MessageBubble uses it for the
 * quoted message, and MessageMenu for the one that the menu is about.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { View } from 'react-native';
import type { ChatMessage } from '@/services/chat';
import { summariseMessage } from '../../rules/summariseMessage';

export function QuotedMessage({ message }: { message: ChatMessage }) {
  return (
    <View style={styles.quote} testID="quoted-message">
      <Typography use="bodySmall" numberOfLines={2}>
        {summariseMessage(message)}
      </Typography>
    </View>
  );
}

/**
 * Just the left side has a border width, so the colour shows as a bar there.
 */
const styles = createTessalStyles(({ palette: { tessalV3 }, spacing }) => ({
  quote: {
    paddingVertical: spacing(0.5),
    paddingHorizontal: spacing(1),
    borderLeftWidth: 3,
    borderRadius: spacing(0.5),
    borderColor: tessalV3.tokenDefault700,
    backgroundColor: tessalV3.tokenDefault100,
  },
}));
