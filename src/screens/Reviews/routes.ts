import {
  REVIEWER_DETAILS_SCREEN,
  REVIEWS_OVERVIEW,
  REVIEWS_REQUEST,
  REVIEWS_REVIEWERS,
  REVIEWS_SCREEN,
} from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

export const reviewsRoutes = (headerShown: boolean): RouteItem[] => [
  {
    key: 'reviews',
    name: REVIEWS_SCREEN,
    component: NotInThisVersion,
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
    component: NotInThisVersion,
    path: 'reviews/reviewer/:reviewId',
    navGroup: 'reviews',
    options: { title: '' },
  },
];
