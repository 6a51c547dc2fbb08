/*
 * Puts a full-width button above a dropdown with the homeowner's phone number and e-mail address,
 * each with an icon that copies it. The button's props are passed through, so its label, handler
 * and busy state belong to the caller, while width and variant are fixed here. The contact details
 * come from the quote, and without them the button stands alone. A copy that fails ends in a
 * toast.
 */
import { Button, type ButtonProps, Icon, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { Pressable, View } from 'react-native';
import { copyTextToClipboard, ExpandingDropdown, showFailureToast } from '@/components';
import type { HomeownerDetails, Quote } from '@/schemas';

/** The sheet's main button, and below it where the member could send the PDF. */
export const MainAction = ({ quote, ...button }: ButtonProps & { quote: Quote }) => (
  <View style={styles.action}>
    <Button {...button} block variant="secondary" />
    <HomeownerContactDropdown {...quote.homeownerDetails} />
  </View>
);

const testIds = createTestIds('homeowner-contact-dropdown', {
  PHONE: 'phone-contact-copy',
  EMAIL: 'email-contact-copy',
});

function HomeownerContactDropdown({ phoneNumber, emailAddress }: HomeownerDetails) {
  // An empty string counts as missing, like undefined. Without this line a quote with neither
  // would get a dropdown that opens onto nothing. The rows below use `? : null` and not `&&`,
  // which would leave an empty string as a child outside any text element.
  if (!phoneNumber && !emailAddress) return null;
  return (
    <ExpandingDropdown
      collapsedText="Show contact details"
      expandedText="Hide contact details"
      onPressStyleOverwrite={styles.dropdown}
    >
      {phoneNumber ? <Contact label="Phone" value={phoneNumber} testID={testIds.PHONE} /> : null}
      {emailAddress ? <Contact label="Email" value={emailAddress} testID={testIds.EMAIL} /> : null}
    </ExpandingDropdown>
  );
}

/**
 * The line shows the label too, but only the bare value is copied. With `hitSlop`, the icon of 18
 * can be pressed over an area 42 wide.
 */
const Contact = ({ label, value, testID }: { label: string; value: string; testID: string }) => (
  <View style={styles.contact}>
    <Typography use="textLinkSmall" style={styles.value}>
      {`${label}: ${value}`}
    </Typography>
    <Pressable
      role="button"
      accessibilityLabel={`Copy ${label.toLowerCase()}`}
      hitSlop={12}
      onPress={() => copyTextToClipboard(value).catch(showFailureToast)}
      testID={testID}
    >
      <Icon name="content-copy" size={18} color={palette.tessal.tokenColorPrimaryBlue} />
    </Pressable>
  </View>
);

const styles = createTessalStyles(({ spacing }) => ({
  action: { marginTop: spacing(1.5) },
  // The finger gets more room than the line takes.
  dropdown: { marginVertical: -spacing(1.5), paddingVertical: spacing(1.5) },
  contact: { flexDirection: 'row', alignItems: 'center', gap: spacing(2), marginTop: spacing(2) },
  // Without `minWidth`, browsers never break a long e-mail address.
  value: { flex: 1, minWidth: 0 },
}));
