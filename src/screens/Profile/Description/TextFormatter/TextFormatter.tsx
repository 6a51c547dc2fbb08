import { createTessalStyles } from '@bwk/style';
import { Suspense } from 'react';
import { View } from 'react-native';
import { Spinner } from '@/components';
import { lazyScreen } from '@/navigation';
import { sanitizeRichTextForWebUse } from '../richText';
import type { EditorProps } from './Editor';

// Loaded as a screen is, so that a failed load gets the screen's "Refresh page".
const Editor = lazyScreen(async () => (await import('./Editor')).Editor);

/** The rich-text field: bold, italic, lists and links. */
export function TextFormatter(props: EditorProps) {
  return (
    <View style={[styles.frame, props.inputFocused && styles.focused]}>
      <Suspense fallback={<Spinner style={styles.spinner} />}>
        <Editor {...props} sanitize={sanitizeRichTextForWebUse} />
      </Suspense>
    </View>
  );
}

const styles = createTessalStyles(({ palette: { tessal, system } }) => ({
  frame: {
    height: 300,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: system.tokenLegacyColorBorderDecorative,
  },
  focused: { height: 200, borderColor: tessal.tokenColorSystemLinkBlue },
  spinner: { margin: 'auto' },
}));
