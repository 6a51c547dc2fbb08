import { useEffect, useEffectEvent, useState } from 'react';
import { showToast, useHasLasted } from '@/components';
import { HOOK_STATE } from '@/config';
import { useToday } from '@/services/clock';
import { createQueue } from '@/services/queue';
import { type HeldWrite, holdWrite } from '@/services/sessionEnd';
import { captureException, EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useCompanyContext, useCompanyId } from '@/session';
import {
  getAccreditations,
  getAllCategories,
  requestCompanyCategoriesUpdate,
  updateSelectedCompanyCategories,
} from './categoryDataSources';
import {
  applyCategoryChanges,
  type CategoryChange,
  type CategoryDocuments,
  type CompanyCategories,
  type HeldAccreditation,
  mapTraderCategories,
  type SearchCategoryMap,
} from './categoryRules';
import { ERROR_TOAST_MESSAGE, SUCCESS_TOAST_MESSAGE } from './texts';

const SEARCH_CATEGORIES_TIMEOUT_MS = 15_000;
const SET_DOC_DEBOUNCE_INTERVAL_MS = 1500;
const NO_PRODUCTS: SearchCategoryMap = {};

const report = (error: unknown, method: string) =>
  captureException(error, { tags: { module: 'useSearchCategories', method } });

interface Switch extends CategoryChange {
  isSaved?: boolean;
}

/** The member's products with their subcategories. A switch shows at once and is saved a moment later. */
export function useSearchCategories() {
  const companyId = useCompanyId(
    'Unable to retrieve categories information, there was a problem retrieving the companyId',
  );
  const { companyV2 } = useCompanyContext();
  const categories = companyV2?.categories;
  const now = useToday();
  const { sources, hookState, reload } = useCategorySources(categories);

  useEffect(() => {
    if (companyV2 && !companyV2.categories) requestCompanyCategoriesUpdate(companyId);
  }, [companyV2, companyId]);

  // Each subcategory's last switch. These cover the stored list, so that no snapshot undoes them.
  const [switches, setSwitches] = useState<Switch[]>([]);
  const [saveSoon] = useState(() =>
    createSaveQueue(companyId, (batch, isSaved) =>
      setSwitches(all =>
        all.flatMap(one => {
          if (!batch.includes(one)) return one;
          return isSaved ? { ...one, isSaved } : [];
        }),
      ),
    ),
  );
  // Once the stored list shows a saved switch, a later change of that list is somebody else's.
  const standing = switches.filter(
    one =>
      !one.isSaved ||
      categories?.subCategories.includes(Number(one.subCategoryId)) !== one.isActiveChanged,
  );
  if (standing.length < switches.length) setSwitches(standing);

  function updateSubCategory(productId: string, subCategoryId: string, isActiveChanged: boolean) {
    logEvent(
      isActiveChanged ? EVENT_TYPE.SEARCH_CAT_CATEGORY_ADD : EVENT_TYPE.SEARCH_CAT_CATEGORY_REMOVE,
      { productId, subCategoryId },
    );
    const change = { subCategoryId, isActiveChanged };
    setSwitches(all => [...all.filter(one => one.subCategoryId !== subCategoryId), change]);
    saveSoon(change, sources?.documents ?? {});
  }

  const data =
    sources && categories
      ? mapTraderCategories(
          sources.documents,
          {
            ...categories,
            subCategories: applyCategoryChanges(categories.subCategories, switches),
          },
          sources.accreditations,
          now,
        )
      : NO_PRODUCTS;

  function refreshData() {
    // The products can be loaded only once the company's categories are there.
    if (!categories) requestCompanyCategoriesUpdate(companyId);
    reload();
  }

  return { data, hookState, updateSubCategory, refreshData };
}

interface Sources {
  accreditations: HeldAccreditation[];
  documents: CategoryDocuments;
}

function useCategorySources(categories: CompanyCategories | undefined) {
  const [sources, setSources] = useState<Sources>();
  const [hookState, setHookState] = useState<HOOK_STATE | null>(HOOK_STATE.LOADING);
  const [attempt, setAttempt] = useState(0);

  const load = useEffectEvent(() => {
    setHookState(HOOK_STATE.LOADING);
    if (!categories) return;
    let isWanted = true;
    Promise.all([getAccreditations(), getAllCategories(categories.primary)]).then(
      ([accreditations, documents]) => {
        if (!isWanted) return;
        setSources({ accreditations, documents });
        setHookState(null);
      },
      error => {
        report(error, 'fetchData');
        if (isWanted) setHookState(HOOK_STATE.DATA_ERROR);
      },
    );
    return () => {
      isWanted = false;
    };
  });
  const request = `${attempt} ${categories?.primary.map(({ webCatId }) => webCatId)}`;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new request calls for a load, not every delivery.
  useEffect(() => load(), [request]);
  const isLate = useHasLasted(
    hookState === HOOK_STATE.LOADING && request,
    SEARCH_CATEGORIES_TIMEOUT_MS,
  );

  return {
    sources,
    hookState: isLate ? HOOK_STATE.TIMED_OUT : hookState,
    reload: () => setAttempt(count => count + 1),
  };
}

/**
 * Saves switches in one batch once they have stopped coming. It outlives its screen, not the session.
 */
function createSaveQueue(
  companyId: number,
  onEnded: (batch: CategoryChange[], isSaved: boolean) => void,
) {
  let queue: CategoryChange[] = [];
  let documents: CategoryDocuments = {};
  let held: HeldWrite | undefined;
  // One batch at a time: a slow one would else land last, and undo a later switch.
  const enqueue = createQueue();

  async function save() {
    const batch = queue;
    queue = [];
    if (batch.length === 0) return;
    try {
      await updateSelectedCompanyCategories(batch, companyId, documents);
      onEnded(batch, true);
      showToast(SUCCESS_TOAST_MESSAGE);
    } catch (error) {
      report(error, 'updateCategoriesDocument');
      // What was switched since was switched on top of this batch: they succeed or fail together.
      if (queue.length > 0) {
        queue = [...batch, ...queue];
        return;
      }
      onEnded(batch, false);
      showToast(ERROR_TOAST_MESSAGE);
    }
  }

  return (change: CategoryChange, latestDocuments: CategoryDocuments) => {
    documents = latestDocuments;
    queue.push(change);
    held?.drop();
    held = holdWrite(() => enqueue(save), SET_DOC_DEBOUNCE_INTERVAL_MS);
  };
}
