export { StreamProvider } from './StreamProvider';
export { hasDrafts } from './state';
