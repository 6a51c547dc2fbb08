export { RatingBreakdown, type RatingComponent } from './RatingBreakdown';
export { RatingItem } from './RatingItem';
