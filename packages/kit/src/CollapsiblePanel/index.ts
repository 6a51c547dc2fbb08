export { CollapsiblePanel } from './CollapsiblePanel';
