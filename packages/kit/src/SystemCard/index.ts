export { SystemCard } from './SystemCard';
export type { SystemCardType } from './systemCardVariants';
