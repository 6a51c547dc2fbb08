import { format } from 'date-fns/format';
import type { Review } from '@/schemas';

/** The writer of one review. Somebody who wrote two reviews is listed twice. */
export type Reviewer = ReturnType<typeof convertReviewToReviewer>;

export const convertReviewToReviewer = (review: Review) => ({
  firstName: '',
  lastName: '',
  postcode: '',
  ...review.reviewer,
  reviewId: review.id,
  dateLastReviewCreated: review.dateCreated,
  reviews: [review],
});

/** The reviewers who have left their name and a way to reach them. */
export const filterAndMapToReviewers = (reviews: Review[]) =>
  reviews
    .map(convertReviewToReviewer)
    .filter(
      ({ email, mobileNumber, phoneNumber, firstName, dateLastReviewCreated }) =>
        (email || mobileNumber || phoneNumber) && firstName && dateLastReviewCreated,
    );

export const formatReviewerName = (firstName = '', lastName = '') =>
  firstName ? `${firstName} ${lastName}` : lastName;

export const formatReviewDate = (date?: Date) => (date ? format(date, 'PPP') : '');
