export { MenuAccordion, type MenuAccordionEntry } from './MenuAccordion';
