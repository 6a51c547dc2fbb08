export { DEFAULT_CTA_BUTTON_TEXT, HIT_SLOP, SKIP_BUTTON_TEXT, TEST_IDS } from './constants';
export { Guide, type GuideProps } from './Guide';
export { GuideItem, type GuidePage } from './GuideItem';
