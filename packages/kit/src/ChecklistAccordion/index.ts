export { ChecklistAccordion } from './ChecklistAccordion';
