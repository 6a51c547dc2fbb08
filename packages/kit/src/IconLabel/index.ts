export { IconLabel } from './IconLabel';
