import { Modal, ProgressBar, Typography } from '@bwk/kit';
import { TapShield } from '@bwk/kit/overlay';
import { createTessalStyles, createTestIds, tessal, useDesktopMediaQuery } from '@bwk/style';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { Loader, NavBackIcon } from '@/components';
import { IS_WEB, type ScreenRoute } from '@/config';
import { focusTitle } from '@/navigation';
import { DataError } from '../parts/DataError';
import { layout } from '../parts/layout';
import { PageTitle } from '../parts/PageTitle';
import type { CampaignDraft, Opening } from '../rules/draft';
import {
  getSubCategories,
  nameSubCategories,
  transformCategoryIdsToAccreditations,
} from '../rules/typesOfWork';
import { CAMPAIGN_DETAILS } from '../texts';
import { SetYourMonthlyBudget } from './Budget/SetYourMonthlyBudget';
import { Categories } from './Categories';
import { getOpeningPage, PAGES, Page } from './pages';
import { ReviewAndConfirm } from './ReviewAndConfirm';
import { TypesOfWork } from './TypesOfWork';
import { useSelection } from './useSelection';
import { useSubmitCampaign } from './useSubmitCampaign';
import { useWizardData } from './useWizardData';
import { useWizardExit } from './useWizardExit';
import { WorkAreas } from './WorkAreas';

const { EXIT_MODAL } = CAMPAIGN_DETAILS;

const TEST_IDS = createTestIds('campaign-details', {
  ERROR_MESSAGE: 'error-message',
  PAGE_TITLE: 'page-title',
  PAGE_DESCRIPTION: 'page-description',
  HEADING: 'scroll-view',
  EXIT_MODAL: 'exit-modal',
  EXIT_DISCARD_BUTTON: 'exit-discard-button',
  EXIT_CANCEL_BUTTON: 'exit-cancel-button',
});

/** The wizard that makes a campaign or edits one. It holds the choices; its pages only show them. */
export function CampaignDetails({ initialState }: { initialState?: Opening }) {
  const isEditMode = !!initialState;
  const navigation = useNavigation();
  const { params } = useRoute<ScreenRoute<'My campaign' | 'Edit campaign'>>();
  const isDesktop = useDesktopMediaQuery();
  const [page, setPage] = useState(getOpeningPage(params?.page, isEditMode));
  const data = useWizardData();
  const { selection, hasChanges, ...change } = useSelection(initialState);

  const { selectedCategoryId: categoryId = 0, selectedSubCategoriesIds: typeIds } = selection;
  const { isPrimaryCategorySearchable, selectedWorkAreas } = selection;
  const entries = getSubCategories(data.categories, categoryId);
  const draft: CampaignDraft = {
    categoryId,
    categoryName: selection.selectedCategoryName,
    isPrimaryCategorySearchable,
    subCategories: nameSubCategories(entries, typeIds),
    selectedWorkAreas,
    postcodeAreas: data.postcodeAreas,
    accreditations: transformCategoryIdsToAccreditations(
      entries,
      isPrimaryCategorySearchable ? [...typeIds, categoryId] : typeIds,
    ),
  };
  const submission = useSubmitCampaign({
    opening: initialState,
    selection,
    draft,
    onDone: () => exit.leave(),
  });
  const exit = useWizardExit({
    // A failed save may have changed a part of the campaign.
    hasChanges: hasChanges || submission.hasSent,
    isSaving: submission.isSubmitting,
  });

  // Choices made while the requests run would be lost when the wizard closes.
  const navigateToPage = (next: Page) => {
    if (!submission.isSubmitting) setPage(next);
  };

  const goBack = useEffectEvent(() => {
    if (page <= (isEditMode ? Page.TypesOfWork : Page.Categories)) exit.askToLeave();
    else navigateToPage(page - 1);
  });
  useLayoutEffect(() => {
    const setBack = (onPress: () => void) =>
      navigation.setOptions({ headerLeft: () => <NavBackIcon onPress={onPress} /> });
    setBack(() => goBack());
    // The navigator keeps the header when another campaign opens in the same screen.
    return () => setBack(navigation.goBack);
  }, [navigation]);
  const { NAVIGATION_TITLE, PAGE_TITLE, PAGE_DESCRIPTION, progress } = PAGES[page];
  useLayoutEffect(() => {
    navigation.setOptions({ title: NAVIGATION_TITLE });
    // The pressed "Continue" had the focus, and has gone with its page.
    focusTitle();
    return () => navigation.setOptions({ title: undefined });
  }, [navigation, NAVIGATION_TITLE]);

  const pageContent = () => {
    switch (page) {
      case Page.Categories:
        return (
          <Categories
            categories={data.categories}
            selectedCategoryId={categoryId}
            navigateToTypesOfWork={(id, name) => {
              change.chooseCategory(id, name);
              setPage(Page.TypesOfWork);
            }}
          />
        );
      case Page.TypesOfWork:
        return (
          <TypesOfWork
            isEditMode={isEditMode}
            subCategories={entries}
            selectedSubcategories={typeIds}
            isPrimaryCategorySearchable={isPrimaryCategorySearchable}
            changeTypesOfWork={change.changeTypesOfWork}
            setIsSearchable={change.setIsSearchable}
            navigateToNextPage={() => setPage(Page.WorkAreas)}
          />
        );
      case Page.WorkAreas:
        return (
          <WorkAreas
            isEditMode={isEditMode}
            regions={data.regions}
            selection={selectedWorkAreas}
            changeWorkAreas={change.changeWorkAreas}
            navigateToNextPage={() => setPage(Page.Last)}
          />
        );
      case Page.Last:
        return IS_WEB ? (
          <SetYourMonthlyBudget
            {...submission}
            isEditMode={isEditMode}
            draft={draft}
            maximumCredit={data.maximumCredit}
            currentCampaigns={data.currentCampaigns}
          />
        ) : (
          <ReviewAndConfirm
            {...submission}
            isEditMode={isEditMode}
            draft={draft}
            navigateToPage={navigateToPage}
          />
        );
    }
  };

  return (
    <>
      {data.hasError ? (
        <DataError testID={TEST_IDS.ERROR_MESSAGE} />
      ) : data.isLoading ? (
        <Loader />
      ) : (
        <View style={layout.page} testID={TEST_IDS.ROOT}>
          <ProgressBar progress={progress} containerStyle={styles.progress} />
          <View
            style={[layout.column, styles.heading, isDesktop && styles.desktopHeading]}
            testID={TEST_IDS.HEADING}
          >
            <PageTitle
              title={PAGE_TITLE}
              categoryName={draft.categoryName}
              testID={TEST_IDS.PAGE_TITLE}
            />
            <Typography use="bodySMRegular" testID={TEST_IDS.PAGE_DESCRIPTION}>
              {PAGE_DESCRIPTION}
            </Typography>
          </View>
          {/* The last page's button, which sends, can come to lie where "Continue" was. */}
          <View style={layout.page}>
            {pageContent()}
            <TapShield key={page} />
          </View>
        </View>
      )}
      {/* Also over the error text: the way out must stay open. */}
      <Modal
        visible={exit.isAsking}
        title={EXIT_MODAL.TITLE}
        message={EXIT_MODAL.MESSAGE}
        icon="warning-circle-fill"
        iconColor={tessal.tokenColorSystemOrange}
        buttons={[
          {
            buttonLabel: EXIT_MODAL.CANCEL_BUTTON,
            buttonOnPress: exit.stay,
            testId: TEST_IDS.EXIT_CANCEL_BUTTON,
          },
          {
            buttonLabel: EXIT_MODAL.DISCARD_BUTTON,
            buttonOnPress: () => {
              submission.takeBack();
              exit.discard();
            },
            variant: 'muted',
            buttonStyle: styles.secondButton,
            testId: TEST_IDS.EXIT_DISCARD_BUTTON,
          },
        ]}
        testID={TEST_IDS.EXIT_MODAL}
      />
    </>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  progress: { height: spacing(0.5) },
  heading: { gap: spacing(1), paddingVertical: spacing(2) },
  desktopHeading: { marginTop: spacing(3) },
  secondButton: { marginTop: spacing(2) },
}));
