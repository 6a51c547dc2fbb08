import { Button, Icon, Loader, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, spacing, tessal } from '@bwk/style';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorScreen } from '@/components';
import { useCategoryPricing } from '../hooks/library';
import { CategoryThumbnailWithSkeleton } from '../parts/CategoryThumbnailWithSkeleton';
import { layout } from '../parts/layout';
import type { CampaignDraft } from '../rules/draft';
import { transformSelectedDistrictsToWorkAreas } from '../rules/workAreas';
import { CAMPAIGN_DETAILS } from '../texts';
import { CheckboxPillGroup, ListDropDown } from './controls';
import { Page } from './pages';
import type { Submission } from './useSubmitCampaign';

const TEXTS = CAMPAIGN_DETAILS.REVIEW_AND_CONFIRM;

const TEST_IDS = createTestIds('campaign-details-review-and-confirm', {
  WORK_TYPE_DROPDOWN: 'work-type-dropdown',
  WORK_AREAS_DROPDOWN: 'work-areas-dropdown',
  UPDATE_BUDGET_MESSAGE: 'update-budget-message',
  SUBMIT_BUTTON: 'submit-button',
});

interface ReviewAndConfirmProps extends Submission {
  isEditMode: boolean;
  draft: CampaignDraft;
  navigateToPage: (page: Page) => void;
}

/** The last page on phones, where no budget can be set. */
export function ReviewAndConfirm({
  isEditMode,
  draft,
  navigateToPage,
  submit,
  isSubmitting,
}: ReviewAndConfirmProps) {
  const { prices, isLoading, isError } = useCategoryPricing(draft.categoryId);
  const { bottom } = useSafeAreaInsets();

  if (isError) {
    return <ErrorScreen title={TEXTS.ERROR_TITLE_MESSAGE} message={TEXTS.ERROR_BODY_MESSAGE} />;
  }
  if (isLoading) return <Loader />;

  const typeNames = draft.subCategories.map(({ name }) => name);
  const areas = transformSelectedDistrictsToWorkAreas(draft.selectedWorkAreas);

  return (
    <ScrollView
      contentContainerStyle={[layout.column, { paddingBottom: spacing(3) + bottom }]}
      testID={TEST_IDS.ROOT}
    >
      <View style={styles.category}>
        <CategoryThumbnailWithSkeleton categoryId={draft.categoryId} />
        <Typography use="bodySemiBold" style={[layout.black, styles.fill]}>
          {draft.categoryName}
        </Typography>
      </View>

      <ListDropDown
        listName={TEXTS.TYPES_OF_WORK_DROPDOWN_TITLE(typeNames.length)}
        count={typeNames.length}
        ctaName={TEXTS.TYPES_OF_WORK_DROPDOWN_CTA_TITLE}
        ctaOnPress={() => navigateToPage(Page.TypesOfWork)}
        testID={TEST_IDS.WORK_TYPE_DROPDOWN}
      >
        <CheckboxPillGroup names={typeNames} />
      </ListDropDown>
      <ListDropDown
        listName={TEXTS.WORK_AREAS_DROPDOWN_TITLE}
        count={areas.length}
        ctaName={TEXTS.WORK_AREAS_DROPDOWN_CTA_TITLE}
        ctaOnPress={() => navigateToPage(Page.WorkAreas)}
        testID={TEST_IDS.WORK_AREAS_DROPDOWN}
      >
        <View style={styles.areas}>
          {areas.map(({ name, values }) => (
            <ListDropDown
              key={name}
              listName={draft.postcodeAreas[name]?.postcodeAreaName || name}
              count={values.length}
            >
              <CheckboxPillGroup names={values} />
            </ListDropDown>
          ))}
        </View>
      </ListDropDown>

      <View style={styles.closing}>
        {isEditMode ? (
          <Typography use="labelRegular" testID={TEST_IDS.UPDATE_BUDGET_MESSAGE}>
            {TEXTS.EDIT_BUDGET_TEXT}
          </Typography>
        ) : (
          <NextStepsSummary />
        )}
        <Button
          block
          variant="secondary"
          label={TEXTS.BUTTON_LABEL}
          isLoading={isSubmitting}
          onPress={() => submit(prices)}
          testID={TEST_IDS.SUBMIT_BUTTON}
        />
      </View>
    </ScrollView>
  );
}

function NextStepsSummary() {
  const { HEADER, STEPS } = TEXTS.WHAT_HAPPENS_NEXT;

  return (
    <View testID="next-steps-summary">
      <Typography use="pageHeader" style={[layout.black, styles.stepsHeading]}>
        {HEADER}
      </Typography>
      {STEPS.map(({ TITLE, DESCRIPTION }, index) => {
        const isLast = index === STEPS.length - 1;
        return (
          <View key={TITLE} style={styles.step}>
            <View style={styles.track}>
              <View style={[styles.dot, index === 0 && styles.firstDot]}>
                <Icon name="circle" size={8} color={tessal.tokenColorPrimaryWhite} />
              </View>
              {!isLast && <View style={styles.line} />}
            </View>
            <View style={[styles.fill, !isLast && styles.stepTexts]}>
              <Typography use="bodySMSemiBold" style={layout.black}>
                {TITLE}
              </Typography>
              <Typography use="bodySmall">{DESCRIPTION}</Typography>
            </View>
          </View>
        );
      })}
    </View>
  );
}

const styles = createTessalStyles(() => ({
  fill: { flex: 1 },
  category: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    marginBottom: spacing(2),
  },
  areas: { paddingLeft: spacing(2) },
  closing: {
    gap: spacing(3),
    paddingTop: spacing(3),
    borderTopWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
  },
  stepsHeading: { marginBottom: spacing(2) },
  step: { flexDirection: 'row', gap: spacing(1.5) },
  stepTexts: { paddingBottom: spacing(2) },
  track: { alignItems: 'center' },
  dot: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: tessal.tokenColorLightGrey,
  },
  firstDot: { backgroundColor: tessal.tokenColorPrimaryBlue },
  line: { flex: 1, width: 1, backgroundColor: tessal.tokenColorLightGrey },
}));
