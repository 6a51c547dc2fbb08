export { ForceUpgrade } from './ForceUpgrade';
export { SuggestBanner } from './SuggestBanner';
