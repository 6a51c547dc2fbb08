export { RatingBreakdown, type RatingComponent } from './RatingBreakdown';
