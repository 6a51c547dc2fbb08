/*
 * Turns a message into paragraphs of spans and draws each span as a Text nested in its paragraph.
 * The text goes through parseMarkdown, and each file becomes a paragraph with one span, its name
 * with a link, so both kinds are drawn and opened by the same code.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { Text } from 'react-native';
import { openExternalLink } from '@/components';
import type { ChatMessage } from '@/services/chat';
import { parseMarkdown, type Span } from '../../rules/markdown';
import { toChatLink } from '../../rules/toChatLink';

/** The words of a message, with a link below them for each file that came with it. */
export function MessageText({ message: { text, files } }: { message: ChatMessage }) {
  // Empty text adds no paragraph: two files without text give two paragraphs, and a message with
  // neither draws nothing.
  const paragraphs: Span[][] = [
    ...(text ? [parseMarkdown(text)] : []),
    ...files.map(({ name, url }) => [{ text: name, url: toChatLink(url) }]),
  ];

  // Spans have no id, so their places serve as keys. The looks add up, and as later styles win, a
  // link inside a quote keeps the link's colour.
  return paragraphs.map((spans, paragraph) => (
    <Typography key={paragraph} style={styles.text} testID="message-text">
      {spans.map(({ text: words, url, ...look }, index) => (
        <Text
          key={index}
          {...(url && { role: 'link', onPress: () => openExternalLink(url) })}
          style={[
            look.isBold && styles.bold,
            (look.isItalic || look.isQuote) && styles.italic,
            look.isQuote && styles.quote,
            look.isStruck && styles.struck,
            look.isCode && styles.code,
            url !== undefined && styles.link,
          ]}
        >
          {words}
        </Text>
      ))}
    </Typography>
  ));
}

const styles = createTessalStyles(({ palette: { tessalV3 } }) => ({
  text: { color: tessalV3.tokenNeutral800 },
  bold: { fontFamily: 'openSans_bold' },
  italic: { fontStyle: 'italic' },
  quote: { color: tessalV3.tokenNeutral600 },
  struck: { textDecorationLine: 'line-through' },
  code: { fontFamily: 'monospace', fontSize: 14, backgroundColor: tessalV3.tokenNeutral200 },
  link: { color: tessalV3.tokenDefault700, textDecorationLine: 'underline' },
}));
