import { useEffect, useState } from 'react';
import { HOOK_STATE, STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_QUOTE } from '@/config';
import { useProfileDescription, useSearchCategories } from '@/screens/Profile';
import { useQuotes } from '@/screens/Quotes';
import { deviceStore } from '@/services/deviceStore';
import { useOnReturn } from '@/services/focus';
import { useCompanyContext, useUserContext } from '@/session';
import { companyKey } from './companyKey';
import type { OnboardingData } from './onboardingSteps';

/** Which first steps the member has taken; absent until the search categories are known. */
export function useOnboarding() {
  const { companyV2 } = useCompanyContext();
  const description = useProfileDescription().profileData?.profileDescription;
  const categories = useSearchCategories();
  const { rows: quotes = [] } = useQuotes({ disableFilter: true });
  const hasQuoteMarker = useHasQuoteMarker();

  // The tab stays open all day: one failed request must not cost the member the checklist.
  useOnReturn(() => categories.hookState === HOOK_STATE.DATA_ERROR && categories.refreshData());

  const products = Object.values(categories.data);
  const selected = companyV2?.categories?.subCategories ?? [];
  const required = products
    .flatMap(({ subCategories }) => Object.values(subCategories))
    .filter(one => one.accreditationsNeeded.length > 0 && selected.includes(one.webCatId));

  const onboardingData: OnboardingData | undefined =
    products.length === 0
      ? undefined
      : {
          hasReviews: (companyV2?.metrics?.yearly.reviewCount ?? 0) > 0,
          hasCreatedAQuote: hasQuoteMarker || quotes.length > 0,
          hasProfileDescription: !!description,
          hasActivePLI: !!companyV2?.details?.pli?.active,
          hasPhotos: !!companyV2?.albums?.some(({ imageCount }) => imageCount > 0),
          hasAccreditations: required.every(({ hasAccreditation }) => hasAccreditation),
          hasNoRequiredAccreds: required.length === 0,
        };

  return {
    onboardingData,
    /** Changes whenever a source does. The achievements are left out, being the result. */
    revision: JSON.stringify([
      onboardingData,
      { ...companyV2, achievements: null },
      description,
      quotes.length,
    ]),
  };
}

/** A quote that was seen once still counts after it has been deleted. */
function useHasQuoteMarker() {
  const key = companyKey(STORAGE_KEY_ONBOARDING_ITEM_COMPLETION_QUOTE, useUserContext().companyId);
  const [hasMarker, setHasMarker] = useState(false);

  useEffect(() => {
    deviceStore.read(key).then(
      stored => setHasMarker(stored !== null),
      () => {},
    );
  }, [key]);

  return hasMarker;
}
