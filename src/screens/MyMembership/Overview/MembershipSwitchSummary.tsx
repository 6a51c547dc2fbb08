/*
 * Shows one of two blocks: the confirmation of a plan switch that is still pending, or an
 * invitation to view the plans. The choice is made by isSwitchPending from the request, the
 * current plan and today's date. The confirmation uses the same paragraphs twice, as visible text
 * with a phone number and as one spoken label. Opening the plans, seeing a request and making
 * contact are each logged from here.
 */
import { Button, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, stripTokens } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { ContactType, getMembershipTitle, handlePhoneContact, useLogEffect } from '@/components';
import { IS_ANDROID, SWITCH_PLAN_SCREEN } from '@/config';
import { MembershipProductSizes, type MembershipSwitch } from '@/schemas';
import { useToday } from '@/services/clock';
import { ANALYTICS_ACTION_TYPE, logEvent, ORVL_ACTION_TYPE } from '@/services/telemetry';
import { EVENTS } from '../events';
import { SwitchParagraph } from '../parts/SwitchParagraph';
import {
  getMembershipSwitchedParagraphs,
  getMembershipSwitchPhoneNumber,
  isSwitchPending,
} from '../rules/plans';
import { replaceTagsText } from '../rules/tags';
import { SWITCH_YOUR_PLAN } from '../texts';
import { Section } from './Section';

const planIds = createTestIds('view-plan-card', { TEXT: 'text', BUTTON: 'button' });
const confirmationIds = createTestIds('membership-confirmation-text', {
  APPROVED: 'approved',
  DOWNGRADE: 'downgrade',
  UPGRADE: 'upgrade',
  NAME: 'membership-name',
});

interface MembershipSwitchSummaryProps {
  /**
   * Without a request the invitation is shown, and isSwitchPending isn't called.
   */
  request?: MembershipSwitch;
  currentPlan: MembershipProductSizes;
}

export function MembershipSwitchSummary({ request, currentPlan }: MembershipSwitchSummaryProps) {
  // Called even when there is no request, because a hook can't sit inside the condition below.
  const now = useToday();
  return request && isSwitchPending(request, currentPlan, now) ? (
    <MembershipConfirmationText request={request} />
  ) : (
    <ViewPlanCard />
  );
}

function ViewPlanCard() {
  const navigation = useNavigation();

  function viewPlans() {
    logEvent(EVENTS.PLANS_OPENED, {
      screen: 'my_membership',
      action: ANALYTICS_ACTION_TYPE.CLICKED,
    });
    navigation.navigate(SWITCH_PLAN_SCREEN);
  }

  return (
    <Section
      title={SWITCH_YOUR_PLAN.TITLE}
      button={
        <Button
          label="View our plans"
          variant="secondary"
          block
          onPress={viewPlans}
          testID={planIds.BUTTON}
        />
      }
      testID={planIds.ROOT}
    >
      <Typography use="bodySmall" testID={planIds.TEXT}>
        {SWITCH_YOUR_PLAN.TEXT}
      </Typography>
    </Section>
  );
}

/**
 * The target plan is tested before the direction, so a downgrade to Approved gets the 'approved'
 * id and not the 'downgrade' one. For other targets, whatever isn't 'Downgrade' counts as an
 * upgrade.
 */
function confirmationId({ to, action }: MembershipSwitch) {
  if (to === MembershipProductSizes.Approved) return confirmationIds.APPROVED;
  return action === 'Downgrade' ? confirmationIds.DOWNGRADE : confirmationIds.UPGRADE;
}

/**
 * Title, phone number and paragraphs all follow the plan asked for, not the current one. The
 * paragraphs are keyed by their text, so no two in a request may be equal.
 */
function MembershipConfirmationText({ request }: { request: MembershipSwitch }) {
  const title = getMembershipTitle(request.to);
  const phoneNumber = getMembershipSwitchPhoneNumber(request.to);
  const paragraphs = getMembershipSwitchedParagraphs(request);
  // The surrounding group is a single accessible element, so a screen reader speaks this label in
  // place of the separate paragraphs. A label is a plain string, so the title and the number have
  // to be filled in here, while SwitchParagraph receives them as props.
  const spoken = replaceTagsText(stripTokens(paragraphs.join(' ')), {
    MEMBERSHIP: title,
    PHONE_LINK: phoneNumber,
  });
  // Spread into both events below, so a view and a contact carry the same pair of plans.
  const tiers = { currentTier: request.from, newTier: request.to };

  // The lower case is for the event only; confirmationId compares the untouched action with
  // 'Downgrade'.
  useLogEffect(EVENTS.REQUEST_VIEWED, { ...tiers, action: request.action.toLowerCase() }, []);

  // The reports know this event only by this action, whichever way the switch goes.
  const logContact = () =>
    logEvent(EVENTS.REQUEST_CONTACT, { ...tiers, action: ORVL_ACTION_TYPE.DOWNGRADE });

  // The Android button logs and dials. SwitchParagraph is given the phone number and just the
  // logging half, as onCall.
  function call() {
    logContact();
    void handlePhoneContact(ContactType.call, phoneNumber);
  }

  return (
    <Section
      title={`You've requested to switch your plan to ${title} Membership`}
      button={IS_ANDROID && <Button label="Contact us" variant="secondary" block onPress={call} />}
      testID={confirmationId(request)}
    >
      <View accessible role="group" accessibilityLabel={spoken} style={styles.paragraphs}>
        {paragraphs.map(text => (
          <SwitchParagraph
            key={text}
            text={text}
            use="bodySmall"
            boldVariant="bodySMSemiBold"
            membership={request.to}
            membershipTestID={confirmationIds.NAME}
            phoneNumber={phoneNumber}
            onCall={logContact}
          />
        ))}
      </View>
    </Section>
  );
}

const styles = createTessalStyles(({ spacing }) => ({ paragraphs: { gap: spacing(1.5) } }));
