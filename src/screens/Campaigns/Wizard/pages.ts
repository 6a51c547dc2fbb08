import { IS_WEB } from '@/config';
import { CAMPAIGN_DETAILS } from '../texts';

export enum Page {
  Categories,
  TypesOfWork,
  WorkAreas,
  /** The review on phones, the budget in the web edition. */
  Last,
}

/** The texts and the progress of each page. */
export const PAGES = {
  [Page.Categories]: { ...CAMPAIGN_DETAILS.CATEGORIES, progress: 0.2 },
  [Page.TypesOfWork]: { ...CAMPAIGN_DETAILS.TYPES_OF_WORK, progress: 0.4 },
  [Page.WorkAreas]: { ...CAMPAIGN_DETAILS.WORK_AREAS, progress: 0.6 },
  [Page.Last]: IS_WEB
    ? { ...CAMPAIGN_DETAILS.SET_MONTHLY_BUDGET, progress: 1 }
    : { ...CAMPAIGN_DETAILS.REVIEW_AND_CONFIRM, progress: 0.8 },
};

/** A link may name a page. A new campaign begins with the first all the same, to get a category. */
export function getOpeningPage(pageName: string | undefined, isEditMode: boolean) {
  if (!isEditMode) return Page.Categories;
  if (!pageName) return Page.TypesOfWork;
  return pageName === 'budget' ? Page.Last : Page.Categories;
}
