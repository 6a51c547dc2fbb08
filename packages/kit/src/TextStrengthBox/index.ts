export { TextStrengthBox } from './TextStrengthBox';
