/*
 * Puts the membership page together: the card on top and, except on iOS, one block of options
 * below it. A loader stands in until the company is there and the availability request has
 * finished or failed. The options then depend on the plan: a switchable one gets the switch
 * summary, a flexible older one the email card, and the rest the call card.
 */
import { createTessalStyles } from '@bwk/style';
import { ScrollView, View } from 'react-native';
import { Loader, useLogEffect } from '@/components';
import { IS_IOS } from '@/config';
import { useAvailability } from '@/screens/Profile';
import { useCompanyContext } from '@/session';
import { EVENTS } from '../events';
import { isFlexibleOlderPlan, isOnABreak, isSwitchable } from '../rules/plans';
import { useMembershipSwitch } from '../useMembershipSwitch';
import { CallCard, EmailCard } from './contactCards';
import { MembershipCard } from './MembershipCard';
import { MembershipSwitchSummary } from './MembershipSwitchSummary';

export function MyMembership() {
  const { company } = useCompanyContext();
  const { membershipSwitchData } = useMembershipSwitch();
  const { availabilityData, availabilityDataLoading, availabilityDataError } = useAvailability();
  const plan = company?.membershipType;

  // This and the other hooks stand above the loader's return, so they run in the same order before
  // and after the data arrives.
  useLogEffect(EVENTS.MEMBERSHIP_VIEWED, { currentTier: plan }, []);

  // Availability only tells of a break: the membership is worth showing without it.
  if (!company || (availabilityDataLoading && !availabilityDataError)) return <Loader />;
  // When availability couldn't be loaded, the reasons may be undefined, and isOnABreak has to
  // decide from the company without them.
  const isOnBreak = isOnABreak(company, availabilityData?.reasons);

  return (
    <ScrollView style={styles.page} testID="my-membership">
      <View style={styles.band}>
        <MembershipCard companyData={company} isOnBreak={isOnBreak} />
      </View>
      {!IS_IOS && (
        <View style={styles.options}>
          {isSwitchable(plan) ? (
            <MembershipSwitchSummary request={membershipSwitchData} currentPlan={plan} />
          ) : isFlexibleOlderPlan(company) ? (
            <EmailCard
              isOnBreak={isOnBreak}
              companyName={company.name}
              companyTradeID={company.tradeId}
            />
          ) : (
            <CallCard currentMembership={plan} />
          )}
        </View>
      )}
    </ScrollView>
  );
}

/**
 * The band runs the full width, while the options stop at 560 and are centred: on a page 1000 wide
 * they leave 220 free on either side.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  page: { backgroundColor: tessal.tokenColorPrimaryWhite },
  band: {
    alignItems: 'center',
    paddingVertical: spacing(3),
    backgroundColor: tessal.tokenColorLightBlue,
  },
  options: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    padding: spacing(3),
    paddingBottom: spacing(6),
  },
}));
