export { EmailInput } from './EmailInput';
