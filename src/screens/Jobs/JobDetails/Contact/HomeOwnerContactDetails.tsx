/*
 * Shows how to reach the homeowner of a job, or waits for those details to come. The links built
 * from the consumer details decide which: with at least one there is a panel of links, with none a
 * skeleton that later gives way to a message. The panel takes its name, event parameters and test
 * ids from outside, so it isn't tied to a job.
 */
import { Button, Typography } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles, type TestIds } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { ContentSegment, Separator, useHasLasted } from '@/components';
import type { Lead } from '@/schemas';
import { type EventParams, logEvent } from '@/services/telemetry';
import { JobDetailsSegment } from '../../parts/JobDetailsSegment';
import { type ContactButton, getContactLinks } from './contactLinks';
import { CONTACT_TEST_IDS } from './contactTestIds';
import { HomeOwnerContactDetailsSkeleton } from './HomeOwnerContactDetailsSkeleton';

/**
 * How long the same job must last without contact details before the skeleton gives way to the
 * message.
 */
const PATIENCE = 10_000;

/**
 * Goes by the links and not by the details object, so details with neither phone nor email still
 * count as yet to come.
 */
export function HomeOwnerContactDetails({ job }: { job: Lead }) {
  if (getContactLinks(job.consumerDetails).length === 0) return <ContactDetailsToCome job={job} />;
  return (
    <ContactPanel
      name={job.consumerName}
      details={job.consumerDetails}
      eventParams={{ job_id: job.jobId }}
      testIds={CONTACT_TEST_IDS}
    />
  );
}

/**
 * The test ids need an entry for each ContactButton, because every link looks up its own by its
 * button name.
 */
interface ContactPanelProps {
  name: string;
  details: Lead['consumerDetails'];
  eventParams: EventParams;
  testIds: TestIds<ContactButton>;
}

/** Tap to get in touch with the homeowner, hold to copy. */
export function ContactPanel({ name, details, eventParams, testIds }: ContactPanelProps) {
  // The button name can serve as the key since getContactLinks returns each kind at most once. The
  // separator belongs to the link below it, so none stands above the first.
  return (
    <ContentSegment style={styles.section} testID={testIds.ROOT}>
      <Typography use="bodyMedium" isCentred selectable>
        {name}
      </Typography>
      <View style={styles.links}>
        {getContactLinks(details).map(({ label, event, button, open, copy }, index) => (
          <View key={button}>
            {index > 0 && <Separator />}
            <Pressable
              accessibilityRole="link"
              style={styles.link}
              onPress={() => {
                // The tap is logged before the phone, mail or messaging app is opened; holding to
                // copy logs nothing here.
                logEvent(event, eventParams);
                open();
              }}
              onLongPress={copy}
              testID={testIds[button]}
            >
              <Typography use="bodyMedium" isCentred style={styles.label}>
                {label}
              </Typography>
            </Pressable>
          </View>
        ))}
      </View>
    </ContentSegment>
  );
}

HomeOwnerContactDetails.testIds = CONTACT_TEST_IDS;

/**
 * Starts with the skeleton and changes to the message once the wait has lasted too long. When
 * details arrive, the parent renders the panel in its place and this state is dropped.
 */
function ContactDetailsToCome({ job }: { job: Lead }) {
  const navigation = useNavigation();
  const [hasGivenUp, setHasGivenUp] = useState(false);
  // An update of the job starts the wait afresh: the details may come with the next one.
  const isLate = useHasLasted(job, PATIENCE);
  // Setting state during render makes React render again at once, and the hasGivenUp check keeps
  // that from looping. The flag is never reset, so a job update that restarts the wait doesn't
  // bring the skeleton back over the message.
  if (isLate && !hasGivenUp) setHasGivenUp(true);

  if (!hasGivenUp) return <HomeOwnerContactDetailsSkeleton />;
  return (
    <JobDetailsSegment
      title="Contact Details"
      description="We're fetching the customer's details. Please check back here shortly."
    >
      <Button
        label="Return to previous page"
        variant="secondary"
        size="small"
        block
        onPress={() => navigation.goBack()}
        testID={CONTACT_TEST_IDS.PREVIOUS_SCREEN_BUTTON}
      />
    </JobDetailsSegment>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  section: { gap: spacing(2) },
  links: { borderWidth: 1, borderRadius: spacing(1), borderColor: tessal.tokenColorLighterGrey },
  link: { paddingHorizontal: spacing(2), paddingVertical: spacing(1.5) },
  label: { color: tessal.tokenColorSystemLinkBlue },
}));
