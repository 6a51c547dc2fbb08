import { Button, OfferCard, Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { View } from 'react-native';
import { getMembershipTitle, MembershipWhiteTickIcon } from '@/components';
import { MembershipProductSizes as Plan } from '@/schemas';
import { callSales, PhoneNumberCTA } from '../parts/PhoneNumberCTA';
import { SectionBreaker } from '../parts/SectionBreaker';
import { getBenefits, type SwitchablePlan } from '../rules/plans';

const DESCRIPTIONS: Record<SwitchablePlan, string> = {
  [Plan.ORVLPro]: 'For trades looking to grow their business and get even more leads',
  [Plan.ORVLStandard]: 'For trades who are looking for a regular flow of leads',
  [Plan.ORVLLite]: 'For trades who are looking to fill gaps in their diaries',
  [Plan.Approved]: 'For trades that want to manage their reputation',
};

/** By the member's plan: the next one up, if there is one, and the others. */
const OFFERS: Record<SwitchablePlan, { next?: SwitchablePlan; others: SwitchablePlan[] }> = {
  [Plan.ORVLPro]: { others: [Plan.ORVLStandard, Plan.ORVLLite, Plan.Approved] },
  [Plan.ORVLStandard]: { next: Plan.ORVLPro, others: [Plan.ORVLLite, Plan.Approved] },
  [Plan.ORVLLite]: { next: Plan.ORVLStandard, others: [Plan.ORVLPro, Plan.Approved] },
  [Plan.Approved]: { next: Plan.ORVLLite, others: [Plan.ORVLPro, Plan.ORVLStandard] },
};

type OnChoose = (plan: SwitchablePlan) => void;

export function PlanCards({
  currentPlan,
  onChoose,
}: {
  currentPlan: SwitchablePlan;
  onChoose: OnChoose;
}) {
  const { next, others } = OFFERS[currentPlan];

  return (
    <View style={styles.column} testID={`${getMembershipTitle(currentPlan)?.toLowerCase()}-cards`}>
      {next ? <PlanCard plan={next} onChoose={onChoose} /> : <ExistingProMemberCard />}
      <SectionBreaker label="Other membership options" />
      <View style={styles.others}>
        {others.map(plan => (
          <PlanCard key={plan} plan={plan} onChoose={onChoose} />
        ))}
      </View>
    </View>
  );
}

function PlanCard({ plan, onChoose }: { plan: SwitchablePlan; onChoose: OnChoose }) {
  const title = getMembershipTitle(plan);
  const isPro = plan === Plan.ORVLPro;

  return (
    <OfferCard
      title={`${title} Membership`}
      description={DESCRIPTIONS[plan]}
      list={getBenefits(plan)}
      isInverse={isPro}
      renderFab={isPro ? () => <ProMembershipBadge /> : undefined}
    >
      <Button
        label={`Learn more about ${title}`}
        block
        style={styles.button}
        onPress={() => onChoose(plan)}
      />
    </OfferCard>
  );
}

const ExistingProMemberCard = () => (
  <OfferCard
    title="Looking for even more work?"
    description="As a Pro member you're on our highest membership plan. We offer plenty of other ways to get even more leads, such as:"
    list={['Listing your business in our directories', 'Adding more categories']}
    isInverse
  >
    <PhoneNumberCTA
      label="Give us a call to find out more"
      handleCall={() => callSales(Plan.ORVLPro)}
    />
  </OfferCard>
);

const ProMembershipBadge = () => (
  <View aria-hidden style={styles.badge}>
    <MembershipWhiteTickIcon width={16} height={16} />
    <Typography use="labelSemiBold" isInverse maxFontSizeMultiplier={1}>
      Pro
    </Typography>
  </View>
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  column: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    paddingHorizontal: spacing(2),
    paddingTop: spacing(3),
    paddingBottom: spacing(6),
  },
  others: { gap: spacing(2) },
  button: { marginTop: spacing(1) },
  badge: {
    width: 62,
    height: 29,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing(0.5),
    borderWidth: 1,
    borderRadius: 3,
    borderColor: tessal.tokenColorBlueGrey,
    backgroundColor: tessal.tokenColorNavyBlue,
  },
}));
