/*
 * Shows chat users a hint about in-app messaging that they can close. Two hooks decide whether it
 * appears: one tells whether the member is a chat user, the other whether the hint was closed, and
 * it also supplies the function behind the close button. The text is kept as marked-up strings,
 * which are turned into styled text by the components further down.
 */
import { StatusPillV2, type TokenComponents, TokenisedText, Typography } from '@bwk/kit';
import { Cross } from '@bwk/kit/iconography';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { Pressable, View } from 'react-native';
import { useIsChatUser } from '@/state';
import { useDismissedHint } from './useDismissedHint';

const BRINDLEWICK_LABS = 'Brindlewick Labs';
/**
 * One string for each paragraph. They double as React keys, so no two may be the same, and **
 * encloses bold text.
 */
const MESSAGING_HINT = [
  "You have exclusive access to a new feature we're trialling: **in-app messaging**! We've enabled two-way messaging to make communication with homeowners easier and smoother than ever.",
  "Select a job labelled 'in-app message' to try it out and let us know what you think!",
];

/** Tells members of the chat trial about it, until they close the hint. */
export function InAppMessagingInfoBox() {
  const isChatUser = useIsChatUser();
  // Any value of hasDismissed other than false hides the hint, so "closed" and "not known yet" are
  // treated alike.
  const { hasDismissed, dismissHint } = useDismissedHint();
  // Until the device has answered, a hint that was closed long ago would flash up.
  if (!isChatUser || hasDismissed !== false) return null;

  return (
    <View style={styles.box} testID={InAppMessagingInfoBox.testIds.ROOT}>
      <View style={styles.top}>
        <StatusPillV2 inverted label={BRINDLEWICK_LABS} labelTypographyVariant="bodySMBold" />
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Close"
          hitSlop={12}
          onPress={dismissHint}
          testID={InAppMessagingInfoBox.testIds.CLOSE}
        >
          <Cross size={16} />
        </Pressable>
      </View>
      {MESSAGING_HINT.map(paragraph => (
        <TokenisedText key={paragraph} value={paragraph} components={hintComponents} />
      ))}
    </View>
  );
}

InAppMessagingInfoBox.testIds = createTestIds('InAppMessagingInfoBox', { CLOSE: 'close' });

/**
 * Defined once, outside the component: if these were created during a render, React would see new
 * component types each time and mount the text again.
 */
const hintComponents: TokenComponents = {
  // Wraps one paragraph, as each has its own TokenisedText, so the top margin also separates the
  // paragraphs from each other.
  container: ({ children }) => (
    <Typography use="bodySmall" style={styles.paragraph}>
      {children}
    </Typography>
  ),
  bold: ({ children }) => <Typography use="bodySMBold">{children}</Typography>,
};

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  box: {
    marginHorizontal: spacing(3),
    marginTop: spacing(1),
    marginBottom: spacing(2),
    padding: spacing(2),
    borderRadius: spacing(1),
    backgroundColor: tessal.tokenColorBlueEight,
  },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  paragraph: { marginTop: spacing(1) },
}));
