import { type TokenComponents, TokenisedText, Typography, type TypographyProps } from '@bwk/kit';
import { Text } from 'react-native';
import { getMembershipTitle, InlineLink } from '@/components';
import type { MembershipProductSizes } from '@/schemas';
import { canOpenLink, openLink } from '@/services/device';
import { replaceTags } from '../rules/tags';

interface SwitchParagraphProps extends Pick<TypographyProps, 'use' | 'testID'> {
  text: string;
  boldVariant: TypographyProps['use'];
  membership?: MembershipProductSizes;
  membershipTestID: string;
  phoneNumber: string;
  onCall?: () => void;
}

/** A paragraph of the switch texts, with its bold words, plan and phone number. */
export function SwitchParagraph({
  text,
  boldVariant,
  membership,
  membershipTestID,
  phoneNumber,
  onCall,
  ...paragraph
}: SwitchParagraphProps) {
  const nodes = {
    MEMBERSHIP: <Text testID={membershipTestID}>{getMembershipTitle(membership)}</Text>,
    PHONE_LINK: <PhoneLink phoneNumber={phoneNumber} onPress={onCall} />,
  };
  const components: TokenComponents = {
    container: ({ children }) => <Typography {...paragraph}>{children}</Typography>,
    text: ({ children }) => replaceTags(String(children), nodes),
    bold: ({ children }) => <Typography use={boldVariant}>{children}</Typography>,
  };

  return <TokenisedText value={text} components={components} />;
}

async function dial(phoneNumber: string) {
  const link = `tel://${phoneNumber.replaceAll(' ', '')}`;
  if (await canOpenLink(link)) await openLink(link);
}

const PhoneLink = ({ phoneNumber, onPress }: { phoneNumber: string; onPress?: () => void }) => (
  <InlineLink
    accessibilityLabel={`Call ${phoneNumber}`}
    onPress={() => {
      onPress?.();
      // Without a phone app the number is still there to be read.
      dial(phoneNumber).catch(() => {});
    }}
    testID="phone-link"
  >
    {phoneNumber}
  </InlineLink>
);
