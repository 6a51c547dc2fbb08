import {
  REVIEWER_DETAILS_SCREEN,
  REVIEWS_OVERVIEW,
  REVIEWS_REQUEST,
  REVIEWS_REVIEWERS,
  REVIEWS_SCREEN,
} from '@/config';
import { lazyScreen, type RouteItem } from '@/navigation';

// Made once: a new component would mount the screen afresh whenever the routes are built again.
const Reviews = lazyScreen(async () => (await import('./Reviews')).Reviews);
const ReviewerDetails = lazyScreen(
  async () => (await import('./Reviewers/ReviewerDetails')).ReviewerDetails,
);

export const reviewsRoutes = (headerShown: boolean): RouteItem[] => [
  {
    key: 'reviews',
    name: REVIEWS_SCREEN,
    component: Reviews,
    path: 'reviews',
    paths: {
      [REVIEWS_OVERVIEW]: 'overview',
      [REVIEWS_REQUEST]: 'request',
      [REVIEWS_REVIEWERS]: 'reviewers',
    },
    navGroup: 'reviews',
    iconName: 'star',
    options: { headerShown },
  },
  {
    key: 'reviewer_details',
    name: REVIEWER_DETAILS_SCREEN,
    component: ReviewerDetails,
    path: 'reviews/reviewer/:reviewId',
    navGroup: 'reviews',
    options: { title: '' },
  },
];
