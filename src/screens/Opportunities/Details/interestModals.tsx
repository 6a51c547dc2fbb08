import { type ModalButton, Typography } from '@bwk/kit';
import { createTessalStyles, palette, useMobileMediaQuery } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import type { ExpressInterestErrorReason } from '@/api';
import { ContactType, handlePhoneContact, PlainInformationModal, useLogEffect } from '@/components';
import { JOBS_BOARD_SCREEN, TEL_AVAILABILITY_NUMBER, TEL_SALES_TEAM } from '@/config';
import type { JBJob, JBTrade } from '@/schemas';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { Bullet, Paragraph } from '../parts/Paragraph';
import { obstacleOf } from '../rules/credits';
import { formatPrice } from '../rules/formats';
import { JOB_DETAILS } from '../texts';

const OBSTACLES = {
  upgrade: {
    title: JOB_DETAILS.EXPRESS_INTEREST_UPGRADE_TITLE,
    message: JOB_DETAILS.EXPRESS_INTEREST_UPGRADE_MESSAGE,
    call: { number: TEL_SALES_TEAM, testId: 'job_details_upgrade_modal-call-us' },
  },
  check_your_account: {
    title: JOB_DETAILS.EXPRESS_INTEREST_CHECK_ACCOUNT_TITLE,
    message: JOB_DETAILS.EXPRESS_INTEREST_CHECK_ACCOUNT_MESSAGE,
    call: { number: TEL_AVAILABILITY_NUMBER, testId: 'job_details_membership_modal-call-us' },
  },
  no_remaining_leads: {
    title: JOB_DETAILS.EXPRESS_INTEREST_NO_LEADS_TITLE,
    message: JOB_DETAILS.EXPRESS_INTEREST_NO_LEADS_MESSAGE,
    call: undefined,
  },
};

const REFUSALS = {
  'job-closed-by-homeowner': {
    title: JOB_DETAILS.EXPRESS_INTEREST_JOB_CLOSED_TITLE,
    message: JOB_DETAILS.EXPRESS_INTEREST_JOB_CLOSED_MESSAGE,
    icon: 'warning-circle-fill',
    eventParams: { detail: 'closed' },
  },
  'job-expired': {
    title: JOB_DETAILS.EXPRESS_INTEREST_JOB_EXPIRED_TITLE,
    message: JOB_DETAILS.EXPRESS_INTEREST_JOB_EXPIRED_MESSAGE,
    icon: 'warning-circle-fill',
    eventParams: { detail: 'expired' },
  },
  'job-not-available': {
    title: JOB_DETAILS.EXPRESS_INTEREST_UNAVAILABLE,
    message: JOB_DETAILS.EXPRESS_INTEREST_UNAVAILABLE_INFO,
    icon: 'info-fill',
    eventParams: {},
  },
} as const;

function useGoToOpportunitiesButton(): ModalButton {
  const navigation = useNavigation();
  return {
    buttonLabel: JOB_DETAILS.GO_TO_LIST_BUTTON,
    buttonOnPress: () => navigation.navigate(JOBS_BOARD_SCREEN),
    buttonStyle: styles.button,
  };
}

interface ExpressInterestModalProps {
  job: JBJob;
  trade: JBTrade;
  onSubmit: () => void;
  onClose: () => void;
}

/** Asks the member to confirm, or says what stands in the way. It follows the live trade record. */
export function ExpressInterestModal(props: ExpressInterestModalProps) {
  const isPhone = useMobileMediaQuery();
  const goToOpportunities = useGoToOpportunitiesButton();
  const obstacle = obstacleOf(props.trade);
  if (!obstacle) return <MutualAcceptsExpressInterestModal {...props} />;

  const { title, message, call } = OBSTACLES[obstacle];
  const buttons: ModalButton[] = call
    ? [
        {
          // A wide screen is seldom a telephone.
          buttonLabel: isPhone ? JOB_DETAILS.CALL_US : call.number,
          iconStart: 'phone-outgoing',
          testId: call.testId,
          buttonOnPress() {
            logEvent(EVENT_TYPE.JOBS_BOARD_CALL_US, { detail: obstacle });
            handlePhoneContact(ContactType.call, call.number);
          },
        },
        { ...goToOpportunities, variant: 'muted' },
      ]
    : [goToOpportunities];

  return (
    <PlainInformationModal
      sticky="bottom"
      icon="warning-circle-fill"
      iconColor={palette.tessal.tokenColorSystemOrange}
      modalTitle={title}
      modalDescription={message}
      buttons={buttons}
      onClose={props.onClose}
      onBack={props.onClose}
      allowNonInteractiveDismissal
    />
  );
}

function MutualAcceptsExpressInterestModal({
  job: { category, postcode, price, title },
  trade,
  onSubmit,
  onClose,
}: ExpressInterestModalProps) {
  const work = category || title;

  return (
    <PlainInformationModal
      sticky="bottom"
      modalTitle="Confirm your interest"
      buttons={[
        { buttonLabel: JOB_DETAILS.EXPRESS_INTEREST_CONFIRM, buttonOnPress: onSubmit },
        {
          buttonLabel: JOB_DETAILS.EXPRESS_INTEREST_CANCEL,
          buttonOnPress: onClose,
          variant: 'tertiary',
          buttonStyle: styles.button,
        },
      ]}
      onClose={onClose}
      onBack={onClose}
      allowNonInteractiveDismissal
    >
      {trade.canViewPrices ? (
        <View style={styles.terms}>
          {price ? (
            <View style={styles.price}>
              <Typography use="bodySemiBold" style={styles.work}>
                {work}
              </Typography>
              <Typography use="bodySemiBold">{`£${formatPrice(price)}`}</Typography>
            </View>
          ) : null}
          <Paragraph
            runs={JOB_DETAILS.MUTUAL_ACCEPT_EXPRESS_INTEREST_MESSAGE_IF_CAN_VIEW_PRICE}
            use="bodySmall"
            bold="bodySMSemiBold"
          />
        </View>
      ) : (
        <View style={styles.terms}>
          <Typography isCentred>{[work, postcode].filter(Boolean).join(' in ')}</Typography>
          {JOB_DETAILS.MUTUAL_ACCEPT_EXPRESS_INTEREST_MESSAGE.map(text => (
            <Bullet key={text} text={text} use="bodySmall" />
          ))}
        </View>
      )}
    </PlainInformationModal>
  );
}

interface ExpressInterestErrorModalProps {
  jobId: string;
  reason: ExpressInterestErrorReason;
}

/** The job is not to be had. The only way on is back to the board. */
export function ExpressInterestErrorModal({ jobId, reason }: ExpressInterestErrorModalProps) {
  const goToOpportunities = useGoToOpportunitiesButton();
  const { title, message, icon, eventParams } = REFUSALS[reason];
  useLogEffect(
    EVENT_TYPE.JOBS_BOARD_INTEREST_ERROR_JOB_NOT_AVAILABLE,
    { job_id: jobId, ...eventParams },
    [reason],
  );

  return (
    <PlainInformationModal
      sticky="bottom"
      icon={icon}
      iconColor={palette.tessal.tokenColorPrimaryBlue}
      modalTitle={title}
      modalDescription={message}
      buttons={[goToOpportunities]}
    />
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  button: { marginTop: spacing(2) },
  terms: { alignSelf: 'stretch', marginTop: spacing(1), gap: spacing(1.5) },
  price: {
    flexDirection: 'row',
    gap: spacing(2),
    paddingVertical: spacing(1.5),
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
  },
  work: { flex: 1 },
}));
