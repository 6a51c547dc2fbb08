export { Guide, type GuideProps } from './Guide';
export type { GuidePage } from './GuideItem';
