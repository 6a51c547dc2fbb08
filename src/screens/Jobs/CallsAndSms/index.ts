export { SecureContactList } from './SecureContactList';
