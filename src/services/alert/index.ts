export type { AlertButton } from './alert.types';
export { showAlert } from './showAlert';
