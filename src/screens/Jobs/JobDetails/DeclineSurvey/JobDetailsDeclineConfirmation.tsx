/*
 * Thanks the member for giving a reason for declining a job and, for two of the reasons, offers a
 * way to the matching setting. Being too busy leads to the availability screen and a wrong job
 * type to the search categories, each only if the company may use it. Both buttons go through one
 * function that logs the press and then navigates.
 */
import { Button, Icon, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import {
  ContentSegment,
  canViewAvailabilityPage,
  useIsSearchCategoriesEnabled,
} from '@/components';
import {
  AVAILABILITY_SCREEN,
  type PlainNavigation,
  type PlainScreen,
  SEARCH_CATEGORIES_SCREEN,
} from '@/config';
import { useHasScreen } from '@/navigation';
import { DeclineReason, type Lead } from '@/schemas';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useCompanyContext } from '@/session';
import { isJobDeclined } from '../../rules/leadStatus';

/** Thanks for the reason, and leads to the setting that keeps such jobs away. */
export function JobDetailsDeclineConfirmation({ job }: { job: Lead }) {
  const { jobId, status, declineReason } = job;
  const navigation = useNavigation<PlainNavigation>();
  const { company } = useCompanyContext();
  const hasSearchCategories = useIsSearchCategoriesEnabled(company);
  // Pay-per-lead members choose their categories in their campaigns.
  const hasCategoriesScreen = useHasScreen(SEARCH_CATEGORIES_SCREEN);
  // Shows nothing until the job is declined and a reason is known. The return comes after the
  // hooks, which must run in the same order on every render.
  if (!isJobDeclined(status) || !declineReason) return null;

  // The two conditions ask for different reasons, so at most one button appears; with any other
  // reason the member sees the thanks alone.
  const canChangeAvailability =
    declineReason === DeclineReason.TooBusy && canViewAvailabilityPage(company);
  // The feature being on for the company isn't enough: the screen must also be registered, or the
  // button would lead nowhere.
  const canChangeCategories =
    declineReason === DeclineReason.WrongJobType && hasSearchCategories && hasCategoriesScreen;

  // Navigates by name alone, so it suits only screens that need no params. The event carries the
  // decline reason as its response, which ties the press to the answer given.
  function open(screen: PlainScreen, event: string) {
    logEvent(event, { job_id: jobId, response: declineReason });
    navigation.navigate(screen);
  }

  return (
    <ContentSegment style={styles.block} testID={TEST_IDS.ROOT}>
      <Icon name="check-circle-fill" size={33} color={palette.tessalV3.tokenSuccess500} />
      <Typography use="bodyMedium" isCentred>
        Thank you for your response
      </Typography>
      <Typography isCentred>
        We'll use this information to provide you more relevant jobs in the future.
      </Typography>
      {canChangeAvailability && (
        <Button
          label="Change your availability"
          variant="secondary"
          style={styles.button}
          onPress={() => open(AVAILABILITY_SCREEN, EVENT_TYPE.JOBS_CHECK_AVAILABILITY_CLICKED)}
          testID={TEST_IDS.AVAILABILITY_BUTTON}
        />
      )}
      {canChangeCategories && (
        <Button
          label="Update your search categories"
          variant="secondary"
          style={styles.button}
          onPress={() => open(SEARCH_CATEGORIES_SCREEN, EVENT_TYPE.JOBS_CHECK_CATEGORIES_CLICKED)}
          testID={TEST_IDS.CATEGORIES_BUTTON}
        />
      )}
    </ContentSegment>
  );
}

/**
 * The root id marks the whole block, and each button has an id of its own, so a test can tell
 * which of the two was offered.
 */
const TEST_IDS = createTestIds('job-details-decline-confirmation', {
  AVAILABILITY_BUTTON: 'availability-button',
  CATEGORIES_BUTTON: 'categories-button',
});

/**
 * The shared minimum width gives both buttons the same look, though their labels differ in length.
 */
const styles = createTessalStyles(({ spacing }) => ({
  block: { alignItems: 'center', gap: spacing(2) },
  button: { minWidth: 272 },
}));
