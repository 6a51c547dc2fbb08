/*
 * Draws the cards that lead to the parts of the profile. ProfileCards decides by membership and
 * flags which sections exist; a section reads its hook, makes a line of the result and gives it to
 * Card, which opens the screen when pressed. The hooks sit in the sections because a hook can't be
 * called under a condition, while a component can be left out. Photos and services need no
 * section, as their data comes with the company.
 */
import { Typography } from '@bwk/kit';
import { useNavigation } from '@react-navigation/native';
import {
  ContentSegment,
  canViewAvailabilityPage,
  useIsSearchCategoriesEnabled,
} from '@/components';
import {
  AVAILABILITY_SCREEN,
  HOOK_STATE,
  PHOTOS_SCREEN,
  type PlainNavigation,
  type PlainScreen,
  PROFILE_DESCRIPTION_SCREEN,
  PROFILE_SERVICES_SCREEN,
  SEARCH_CATEGORIES_SCREEN,
  SOMETHING_WENT_WRONG,
  WORK_LOCATIONS_SCREEN,
  WORK_RADIUS_SCREEN,
} from '@/config';
import { useNavigationLinks } from '@/navigation';
import { useCompanyContext } from '@/session';
import { FeatureFlag } from '@/state';
import { useAvailability } from '../Availability/useAvailability';
import { useProfileDescription } from '../Description/useProfileDescription';
import { ProfileSection } from '../ProfileSection';
import { useSearchCategories } from '../SearchCategories/useSearchCategories';
import { PROFILE_DESCRIPTION_DETAILS } from '../texts';
import { useCompanyWorkRadius, useLegacyCompanyWorkArea } from '../WorkArea/workAreaHooks';
import { summariseCategories, summariseDescription, summariseWorkRadius } from './summaries';

/** A card for each part of the profile that the membership has. Only those shown load anything. */
export function ProfileCards() {
  // The first decides which cards appear, the second supplies the albums and services. Without
  // companyV2 the cards read "0 albums" and "None selected". An empty list of services reads "None
  // selected" too, since joining no names gives an empty string.
  const { company, companyV2 } = useCompanyContext();
  // Members who pay per lead get neither the work radius nor the search categories; the work
  // locations don't depend on it.
  const { isJobsBoardEnabled, isPayPerLeadMember } = useNavigationLinks();
  // Called up here even if the card is then left out, as hooks must run in the same order on every
  // render.
  const hasSearchCategories = useIsSearchCategoriesEnabled(company);

  return (
    <>
      {/* Without the jobs board, the photos have a tab of their own. */}
      {isJobsBoardEnabled && (
        <Card
          title="Photos"
          summary={`${companyV2?.albums?.length ?? 0} albums`}
          screen={PHOTOS_SCREEN}
          testIds={['profile_photo-change', 'profile_photo-preview-text']}
        />
      )}
      <ProfileDescriptionSection />
      <FeatureFlag remoteConfigKey="enable_profile_services_v1">
        <Card
          title="Services"
          summary={companyV2?.services.map(({ name }) => name).join(', ') || 'None selected'}
          screen={PROFILE_SERVICES_SCREEN}
          testIds={['profile_services-change-button', 'profile_services-description']}
        />
      </FeatureFlag>
      {canViewAvailabilityPage(company) && <AvailabilitySection />}
      {!isPayPerLeadMember && <WorkRadiusSection />}
      {!isPayPerLeadMember && hasSearchCategories && <ProfileSearchCategoriesSection />}
      <ProfileWorkLocationsSection />
    </>
  );
}

/**
 * The summary is required even when reading has failed, so sections work it out from missing data
 * too, and Card then drops it.
 */
interface CardProps {
  title: string;
  summary: string;
  /** Nothing could be read, so there is nothing to sum up. */
  hasFailed?: boolean;
  /**
   * Without a number the summary wraps onto as many lines as it needs.
   */
  numberOfLines?: number;
  /**
   * Card navigates with the name alone, so the screen has to work without parameters.
   */
  screen: PlainScreen;
  /**
   * The order counts: the first goes to the button, the second to the summary's text.
   */
  testIds: [card: string, summary: string];
}

/**
 * A failure goes before the summary, so that a fallback such as "None added" doesn't pass for
 * something that was read.
 */
function Card({ title, summary, hasFailed, numberOfLines, screen, testIds }: CardProps) {
  const navigation = useNavigation<PlainNavigation>();

  return (
    <ContentSegment>
      <ProfileSection
        title={title}
        onPress={() => navigation.navigate(screen)}
        buttonTestID={testIds[0]}
      >
        <Typography use="labelRegular" numberOfLines={numberOfLines} testID={testIds[1]}>
          {hasFailed ? SOMETHING_WENT_WRONG : summary}
        </Typography>
      </ProfileSection>
    </ContentSegment>
  );
}

/**
 * A failed request leaves its error in hookState even after the live document has arrived. So the
 * error counts only while no document is held, and a description that can be shown is shown.
 */
function ProfileDescriptionSection() {
  const { profileData, hookState } = useProfileDescription();
  return (
    <Card
      title={PROFILE_DESCRIPTION_DETAILS.HEADER}
      summary={summariseDescription(profileData?.profileDescription)}
      hasFailed={!profileData && hookState === HOOK_STATE.DATA_ERROR}
      numberOfLines={2}
      screen={PROFILE_DESCRIPTION_SCREEN}
      testIds={['profile_description-change-button', 'profile_description-description']}
    />
  );
}

/**
 * As with the description, data that is held goes before an error: only a failure with nothing to
 * show replaces the summary.
 */
function AvailabilitySection() {
  const { availabilityData, availabilityDataError } = useAvailability();
  return (
    <Card
      title="Availability"
      summary={availabilityData?.tradeAvailable ? 'Available for work' : 'Unavailable for work'}
      hasFailed={!availabilityData && availabilityDataError}
      screen={AVAILABILITY_SCREEN}
      testIds={['profile_availability-change-button', 'profile_availability-preview-text']}
    />
  );
}

/**
 * Here the hook itself settles what counts as a failure, and the card passes that on unchanged.
 */
function WorkRadiusSection() {
  const { workRadiusData, hasFailed } = useCompanyWorkRadius();
  return (
    <Card
      title="Work Radius"
      summary={summariseWorkRadius(workRadiusData?.workRadiusInMiles)}
      hasFailed={hasFailed}
      screen={WORK_RADIUS_SCREEN}
      testIds={['profile_work_radius-change-button', 'profile_work_radius-preview-text']}
    />
  );
}

/**
 * Any data error replaces the summary, even if categories are held, unlike in the description's
 * card.
 */
function ProfileSearchCategoriesSection() {
  const { data, hookState } = useSearchCategories();
  return (
    <Card
      title="Search categories"
      summary={summariseCategories(data)}
      hasFailed={hookState === HOOK_STATE.DATA_ERROR}
      numberOfLines={2}
      screen={SEARCH_CATEGORIES_SCREEN}
      testIds={['profile_search_categories-change-button', 'profile_search_categories-description']}
    />
  );
}

/**
 * The locations are one piece of text, not a list. A missing company and an empty text both read
 * "None added", unless there is no company because of an error.
 */
function ProfileWorkLocationsSection() {
  const { company, isErrorCompanyData } = useLegacyCompanyWorkArea();
  return (
    <Card
      title="Work locations"
      summary={company?.workLocations ? company.workLocations.trim() : 'None added'}
      hasFailed={!company && isErrorCompanyData}
      screen={WORK_LOCATIONS_SCREEN}
      testIds={['profile_work_locations-change-button', 'profile_work_locations-description']}
    />
  );
}
