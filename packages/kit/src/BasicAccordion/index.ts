export { AccordionHeader } from './AccordionHeader';
export { BasicAccordion } from './BasicAccordion';
