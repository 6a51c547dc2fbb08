export * from './appReviewPrompts';
export * from './banners';
export { clearInLifeInsightsStorage } from './initialTab';
