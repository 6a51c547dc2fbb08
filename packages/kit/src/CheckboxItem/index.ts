export { CheckboxItem } from './CheckboxItem';
