/*
 * Lets a member switch the subcategories of their products on and off. The hook supplies the data
 * and saves the switches; this screen decides what a press leads to: a refusal, a question first,
 * or the switch itself. Presses come up from the product accordions, and two pieces of state, the
 * pending removal and the refusal, decide which dialog is open. Loading, failure and timeout each
 * replace the whole list.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles, tessal, useDesktopMediaQuery } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import {
  ErrorIllustration,
  ErrorScreen,
  InformationModal,
  Loader,
  useIsSearchCategoriesEnabled,
} from '@/components';
import { ACCREDITATIONS_SCREEN, HOOK_STATE } from '@/config';
import { ANALYTICS_ACTION_TYPE, EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useCompanyContext } from '@/session';
import { byName } from '../byName';
import type { SearchSubCategory } from './categoryRules';
import { ProductCategory } from './ProductCategory';
import { RemovalQuestion } from './RemovalQuestion';
import {
  ERROR_PAGE,
  SEARCH_CATEGORIES_DETAILS,
  SEARCH_CATEGORIES_EXPIRED_MODAL,
  SEARCH_CATEGORIES_MODAL,
  TIMEOUT_PAGE,
} from './texts';
import { useSearchCategories } from './useSearchCategories';

const { CLICKED, VIEWED } = ANALYTICS_ACTION_TYPE;

type Ids = { productId: string; subCategoryId: string };

/**
 * The list is a component of its own so that its hooks, and with them the loading, run only when
 * the feature is enabled for the company.
 */
export function SearchCategories() {
  const { company } = useCompanyContext();
  return useIsSearchCategoriesEnabled(company) ? <CategoryList /> : null;
}

function CategoryList() {
  const isDesktop = useDesktopMediaQuery();
  const { data, hookState, updateSubCategory, refreshData } = useSearchCategories();
  // The question before a removal comes once a visit.
  const [wasAsked, setWasAsked] = useState(false);
  // Set while the question is open. It holds what a yes will switch off, and also fades the list
  // behind the question.
  const [removal, setRemoval] = useState<Ids>();
  const [refusal, setRefusal] = useState<{ ids: Ids; isExpired: boolean }>();

  // These returns must stay below all the hooks above. The component stays mounted through a
  // reload, so wasAsked survives one.
  if (hookState === HOOK_STATE.LOADING) return <Loader />;
  if (hookState === HOOK_STATE.DATA_ERROR) {
    return <ErrorScreen {...ERROR_PAGE} handleRefresh={refreshData} />;
  }
  if (hookState === HOOK_STATE.TIMED_OUT) {
    return (
      <ErrorScreen
        {...TIMEOUT_PAGE}
        ImageUri={ErrorIllustration}
        handleRefresh={refreshData}
        testID="search-categories-timeout"
      />
    );
  }

  // Takes the first case that fits. Without a valid accreditation nothing is switched and the
  // refusal opens; the first removal waits for an answer; anything else flips the switch at once.
  function press(productId: string, subCategory: SearchSubCategory) {
    const { webCatId, isActive, hasAccreditation, hasAnExpiredAccreditation } = subCategory;
    const ids = { productId, subCategoryId: `${webCatId}` };

    if (!hasAccreditation || hasAnExpiredAccreditation) {
      // An expired accreditation also counts as held, so this flag is what picks the right text.
      setRefusal({ ids, isExpired: hasAnExpiredAccreditation });
    } else if (isActive && !wasAsked) {
      setRemoval(ids);
      logEvent(`${EVENT_TYPE.SEARCH_CAT_REMOVE_MODAL}_${VIEWED}`, ids);
    } else {
      if (data[productId]?.subCategoryActiveCount === 2) {
        logEvent(`${EVENT_TYPE.SEARCH_CAT_WARN}_${VIEWED}`, { productId });
      }
      updateSubCategory(productId, ids.subCategoryId, !isActive);
    }
  }

  function answer(isYes: boolean) {
    // With no removal pending there is nothing to answer, so the call is ignored.
    if (!removal) return;
    const { SEARCH_CAT_REMOVE_MODAL_YES: yes, SEARCH_CAT_REMOVE_MODAL_NO: no } = EVENT_TYPE;
    logEvent(`${isYes ? yes : no}_${CLICKED}`, removal);
    setRemoval(undefined);
    // A no counts as asked too: the next press on an active subcategory removes it without a
    // question.
    setWasAsked(true);
    // Still the removal of this render, as setRemoval above changes the state and not this
    // constant.
    if (isYes) updateSubCategory(removal.productId, removal.subCategoryId, false);
  }

  // The map's numeric keys come in id order, so the products are sorted by name here.
  const products = Object.entries(data).sort(([, one], [, other]) => byName(one, other));

  return (
    <View style={styles.screen}>
      <ScrollView
        style={removal && styles.faded}
        contentContainerStyle={[styles.content, isDesktop && styles.desktopContent]}
        testID="search-categories"
      >
        <Typography use="subHeader">{SEARCH_CATEGORIES_DETAILS.TITLE}</Typography>
        <Typography use="bodySMSemiBold">{SEARCH_CATEGORIES_DETAILS.DESCRIPTION}</Typography>
        <Typography use="pageHeader" style={styles.subtitle}>
          {SEARCH_CATEGORIES_DETAILS.SUBTITLE}
        </Typography>
        {products.map(([productId, product]) => (
          <ProductCategory
            key={productId}
            productId={productId}
            product={product}
            onPress={subCategory => press(productId, subCategory)}
          />
        ))}
      </ScrollView>
      <RemovalQuestion isVisible={Boolean(removal)} onAnswer={answer} />
      {refusal && <AccreditationModal {...refusal} onClose={() => setRefusal(undefined)} />}
    </View>
  );
}

interface AccreditationModalProps {
  ids: Ids;
  isExpired: boolean;
  onClose: () => void;
}

/**
 * Explains why a subcategory can't be switched on and offers the way to the accreditations. The
 * ids go along to analytics only when the accreditation is lacking, not when it has expired.
 */
function AccreditationModal({ ids, isExpired, onClose }: AccreditationModalProps) {
  const navigation = useNavigation();
  const texts = isExpired ? SEARCH_CATEGORIES_EXPIRED_MODAL : SEARCH_CATEGORIES_MODAL;

  return (
    <InformationModal
      icon="info-fill"
      iconColor={tessal.tokenColorPrimaryBlue}
      modalTitle={texts.INFORMATION_TITLE}
      modalDescription={texts.INFORMATION_DESCRIPTION}
      primaryButtonLabel={texts.INFORMATION_CTA_BUTTON}
      onPressPrimaryButton={() => {
        // Clears the refusal before leaving, or the modal would still be open if this screen stays
        // mounted underneath.
        onClose();
        navigation.navigate(ACCREDITATIONS_SCREEN);
      }}
      mutedButtonLabel={texts.INFORMATION_CLOSE_BUTTON}
      onPressMutedButton={onClose}
      eventName={isExpired ? 'search_cat_expired' : 'search_cat_accred'}
      analyticsOptions={isExpired ? undefined : ids}
    />
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  screen: { flex: 1, backgroundColor: tessal.tokenColorPrimaryWhite },
  faded: { opacity: 0.15 },
  content: { gap: spacing(1), padding: spacing(3), paddingBottom: spacing(8) },
  desktopContent: { width: '100%', maxWidth: 400, alignSelf: 'center' },
  subtitle: { marginTop: spacing(2) },
}));
