export { LoadingGuard } from './LoadingGuard';
