import { Typography } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { View } from 'react-native';
import { ContentSegment, openExternalLink } from '@/components';
import { type JBJob, type JBLead, JBLeadStatus } from '@/schemas';
import {
  ContactPanel,
  Fact,
  getMapUrl,
  JobCardContent,
  JobDetailsTimestampedEvent as TimestampedEvent,
} from '@/screens/Jobs';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { DashedBox } from '../parts/DashedBox';
import { AwaitingResponseCard, InterestedTradesLabel, UnavailableCard } from '../parts/jobLabels';
import { formatPrice } from '../rules/formats';
import { isUnavailable } from '../rules/leadStatus';
import { JOB_DETAILS } from '../texts';

const CONTACT_TEST_IDS = createTestIds('jobs-board-contact-details', {
  PHONE_BUTTON: 'phone-button',
  EMAIL_BUTTON: 'email-button',
  WHATSAPP_BUTTON: 'whatsapp-button',
  SMS_BUTTON: 'sms-button',
});

interface JobStoryProps {
  job: JBJob;
  lead?: JBLead;
  canViewPrices?: boolean;
  postcodeTestId: string;
}

/** What the homeowner asked for, and what has happened since. */
export function JobStory({ job, lead, canViewPrices, postcodeTestId }: JobStoryProps) {
  const { consumerName, postcode, preferredStart } = job;
  const isAwaiting = lead?.status === JBLeadStatus.Pending;
  const isAccepted = lead?.status === JBLeadStatus.Accepted;
  const isGone = isUnavailable(lead?.status);
  const isCountHidden = isAwaiting || isGone || lead?.status === JBLeadStatus.HomeownerAccepted;
  const eventParams = { job_id: job.id, source: 'jb' };
  const interestSent = `We let ${consumerName} know that you are interested in the job`;

  function handlePostcodePress() {
    logEvent(EVENT_TYPE.JOBS_JOB_LOCATION_MAP, eventParams);
    openExternalLink(getMapUrl(postcode));
  }

  return (
    <View style={styles.story}>
      {!isAccepted && <TimestampedEvent timestamp={job.dateCreated} label="Job posted" />}
      <ContentSegment style={styles.card}>
        <JobCardContent
          title={job.title}
          description={job.description}
          titleVariant="title"
          testID="opportunity"
        >
          {isAwaiting && <AwaitingResponseCard canViewPrices={canViewPrices} />}
          {isGone && <UnavailableCard />}
          {!isCountHidden && <InterestedTradesLabel count={job.interestedTradesCount} />}
        </JobCardContent>
        {preferredStart.label ? (
          <Fact caption={JOB_DETAILS.START_DATE_LABEL} text={preferredStart.label} />
        ) : null}
        <Pressable accessibilityRole="link" onPress={handlePostcodePress} testID={postcodeTestId}>
          <Fact caption={JOB_DETAILS.LOCATION_LABEL} text={postcode} isLink />
        </Pressable>
        {job.additionalData.map(({ question, answer }, index) => (
          <Fact key={index} caption={question} text={answer} />
        ))}
        {canViewPrices && <LeadPrice leadPrice={(lead ?? job).price} />}
      </ContentSegment>
      {isAwaiting && (
        <>
          <TimestampedEvent timestamp={lead.dateUpdated} label={interestSent} />
          <DashedBox text={JOB_DETAILS.PENDING_LEAD_CONTACT_INFO} use="bodySMSemiBold" />
        </>
      )}
      {isGone && (
        <>
          <TimestampedEvent timestamp={lead?.dateCreated} label={interestSent} />
          <TimestampedEvent
            timestamp={lead?.dateUpdated}
            label={JOB_DETAILS.JOB_BECAME_UNAVAILABLE}
          />
        </>
      )}
      {isAccepted && lead.homeowner && (
        <View style={styles.contact}>
          <TimestampedEvent
            timestamp={job.dateUpdated}
            label={`You accepted the job. We've let ${consumerName} know that you will be in touch soon.`}
          />
          <ContactPanel
            name={consumerName}
            details={{ phone: lead.homeowner.mobile, email: lead.homeowner.email }}
            eventParams={eventParams}
            testIds={CONTACT_TEST_IDS}
          />
        </View>
      )}
    </View>
  );
}

function LeadPrice({ leadPrice }: { leadPrice?: number }) {
  if (!leadPrice) return null;
  return (
    <View style={styles.price}>
      <Typography use="bodySemiBold">Lead price</Typography>
      <Typography use="bodyBold">{`£${formatPrice(leadPrice)}`}</Typography>
    </View>
  );
}

const styles = createTessalStyles(({ palette, spacing }) => ({
  story: { paddingVertical: spacing(1) },
  card: { marginTop: spacing(1), gap: spacing(2) },
  contact: { gap: spacing(1) },
  price: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: spacing(2),
    borderTopWidth: 1,
    borderColor: palette.tessal.tokenColorLighterGrey,
  },
}));
