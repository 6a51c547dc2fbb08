export { StreamProvider } from './StreamProvider';
