import type { GenericNavigation, RouteProp } from '@react-navigation/native';
import type * as names from './routeNames';

type Names = typeof names;
type ScreenName = Names[keyof Names];

/** What a screen is opened with. Screens that aren't listed take nothing. */
interface ListedParams {
  [names.JOB_DETAILS_SCREEN]: {
    id: string;
    /** Links may answer the job. */
    action?: 'accept' | 'decline';
  };
  /** Which chat to show. A link names none. */
  [names.CHANNEL_SCREEN]: { cid: string } | undefined;
  [names.REVIEWS_SCREEN]: { screen: typeof names.REVIEWS_REQUEST } | undefined;
  [names.REVIEWER_DETAILS_SCREEN]: { reviewId: string };
  [names.ALBUM_SCREEN]: { albumId: string };
  [names.EDIT_ALBUM_SCREEN]: { albumId: string };
  [names.QUOTES_SCREEN]: { screen: 'all-quotes' | 'all-invoices' } | undefined;
  [names.LEAD_QUOTE_SCREEN]: { jobId: string };
  [names.EXISTING_QUOTE_SCREEN]: { quoteId: string };
  [names.SAVED_QUOTE_SCREEN]: { quoteId: string; screenType?: string };
  [names.SAVED_INVOICE_SCREEN]: { invoiceId: string; screenType?: string };
  [names.QUOTES_AND_INVOICES_INVOICE_DETAILS_SCREEN]: { quoteId: string };
  [names.INVOICE_DETAILS_SCREEN]: { invoiceId: string };
  [names.JOBS_BOARD_DETAILS_SCREEN]: { id: string };
  /** A link delivers the id as text. */
  [names.ACCREDITATIONS_UPDATE_SCREEN]: { id: number | string };
  [names.CAMPAIGN_SCREEN]: { page?: string } | undefined;
  [names.EDIT_CAMPAIGN_SCREEN]: { campaignId: string; page?: string };
  /** The menu names the category, so that it loads beside the campaign. A link doesn't. */
  [names.PAUSE_CAMPAIGN_SCREEN]: { campaignId: string; categoryId?: number | string };
}

type ScreenParams = {
  [Name in ScreenName]: Name extends keyof ListedParams ? ListedParams[Name] : undefined;
};

/** A screen that opens by its name alone. */
export type PlainScreen = {
  [Name in ScreenName]: undefined extends ScreenParams[Name] ? Name : never;
}[ScreenName];

/** A screen and what it is opened with: `navigate(...target)`. */
export type ScreenTarget = {
  [Name in ScreenName]: undefined extends ScreenParams[Name]
    ? [screen: Name, params?: ScreenParams[Name]]
    : [screen: Name, params: ScreenParams[Name]];
}[ScreenName];

/** `useRoute<ScreenRoute<'Job Details'>>().params` */
export type ScreenRoute<Name extends ScreenName> = RouteProp<ScreenParams, Name>;

/**
 * `useNavigation<PlainNavigation>()`, where the screen's name is a variable: to `navigate` itself,
 * one of so many names could be any text.
 */
export type PlainNavigation = Omit<GenericNavigation<ScreenParams>, 'navigate'> & {
  navigate(screen: PlainScreen): void;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ScreenParams {}
  }
}
