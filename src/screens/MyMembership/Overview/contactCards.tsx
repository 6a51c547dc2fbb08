import { Button, Typography } from '@bwk/kit';
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { InlineLink, sendEmail, useLogEffect } from '@/components';
import { IS_WEB, MEMBERSHIP_ADVICE_EMAIL } from '@/config';
import type { MembershipProductSizes } from '@/schemas';
import { logEvent } from '@/services/telemetry';
import { EVENTS } from '../events';
import { callSales, PhoneNumberCTA } from '../parts/PhoneNumberCTA';
import { SectionBreaker } from '../parts/SectionBreaker';
import { discussMembershipEmail, extendBreakEmail } from '../rules/emails';
import { SWITCH_YOUR_PLAN } from '../texts';
import { Section } from './Section';

/** For members whose contract binds them, or whose plan isn't known. */
export function CallCard({ currentMembership }: { currentMembership?: MembershipProductSizes }) {
  const call = () => callSales(currentMembership);

  return (
    <Section
      title="Looking for more leads?"
      button={
        !IS_WEB && (
          <Button
            label="Call now"
            variant="secondary"
            block
            onPress={call}
            testID="call-card-container-call-now"
          />
        )
      }
      testID="call-card-container"
    >
      <Typography use="bodySmall">
        Chat to our team to make sure you're getting the most out of your Brindlewick Membership -
        they'll have handy tips to get more leads coming your way!
      </Typography>
      <PhoneNumberCTA label="Let's chat" handleCall={call} />
    </Section>
  );
}

interface EmailCardProps {
  isOnBreak: boolean;
  companyName: string;
  companyTradeID: number;
}

/** For flexible members of the older plans, whose changes the advice team makes. */
export function EmailCard({ isOnBreak, companyName, companyTradeID }: EmailCardProps) {
  useLogEffect(EVENTS.BREAK_VIEWED, isOnBreak && {}, []);

  function write() {
    void sendEmail(
      isOnBreak
        ? extendBreakEmail(companyTradeID, companyName)
        : discussMembershipEmail(companyTradeID),
    );
    logEvent(isOnBreak ? EVENTS.EXTEND_BREAK_EMAIL : EVENTS.DISCUSS_EMAIL);
  }
  const address = (
    <InlineLink onPress={write} testID="email-card-container-email-link">
      {MEMBERSHIP_ADVICE_EMAIL}
    </InlineLink>
  );

  if (!isOnBreak) {
    return (
      <Section
        title={SWITCH_YOUR_PLAN.TITLE}
        button={
          <Button
            label="Email us"
            variant="secondary"
            block
            onPress={write}
            testID="email-card-container-email-button"
          />
        }
        testID="email-card-container"
      >
        <Typography use="bodySmall">
          As a Flexible member, you can switch your plan to suit your business needs
        </Typography>
        <Typography use="bodySmall">
          Drop us a line to talk about your membership {address}
        </Typography>
      </Section>
    );
  }

  return (
    <View testID="email-card-container">
      <Section title="Ending your break">
        <Typography use="bodySmall">
          Your break will automatically end at the start of your next billing cycle, resuming your
          fully paid membership
        </Typography>
      </Section>
      <SectionBreaker />
      <Section title="Extending your break">
        <Typography use="bodySmall">
          If you'd like more time away from searches, email us on {address}.
        </Typography>
        <Typography use="bodySmall">
          You must request an extension <Bold>a minimum of 48 hours</Bold> before the end of your
          current break
        </Typography>
        <Typography use="bodySmall">
          We'll <Bold>extend your break for one month </Bold>from the end of your current billing
          cycle, at the same fee of <Bold>£10 plus VAT per month</Bold>
        </Typography>
      </Section>
    </View>
  );
}

const Bold = ({ children }: PropsWithChildren) => (
  <Typography use="bodySMBold">{children}</Typography>
);
