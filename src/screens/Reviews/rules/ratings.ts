import type { OverallRating, ReviewSubScores } from '@/schemas';

interface RatingStat {
  name: string;
  score: string;
}

// In the order in which a review and the yearly averages show them: the two differ.
const RATING_LABELS = {
  qualityOfWorkmanship: 'Workmanship',
  tidiness: 'Tidiness',
  reliabilityAndTimekeeping: 'Timekeeping',
  courtesy: 'Courtesy',
};
const OVERALL_RATING_LABELS = {
  qualityAverage: 'Workmanship',
  timekeepingAverage: 'Timekeeping',
  tidinessAverage: 'Tidiness',
  courtesyAverage: 'Courtesy',
};

function toStats<Field extends string>(
  labels: Record<Field, string>,
  scores: NoInfer<Partial<Record<Field, number | null>>>,
  format: (score: number) => string,
): RatingStat[] {
  return (Object.keys(labels) as Field[]).flatMap(field => {
    const score = scores[field];
    return typeof score === 'number' ? [{ name: labels[field], score: format(score) }] : [];
  });
}

function calculateRatingSummary(rating: ReviewSubScores) {
  const scores = Object.values(rating).filter(score => typeof score === 'number');
  return scores.length > 0 ? scores.reduce((sum, score) => sum + score) / scores.length : 0;
}

export const formatRating = (rating: number | ReviewSubScores) =>
  (typeof rating === 'number' ? rating : calculateRatingSummary(rating)).toFixed(1);

export const mapRatingToRatingStats = (rating: ReviewSubScores) =>
  toStats(RATING_LABELS, rating, String);

export const mapOverallRatingToRatingStats = (yearly: OverallRating) =>
  toStats(OVERALL_RATING_LABELS, yearly, formatRating);
