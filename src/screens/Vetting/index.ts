import { lazyScreen } from '@/navigation/lazyScreen';

export const PreRvmStack = lazyScreen(async () => (await import('./PreRvmStack')).PreRvmStack);
export { preRvmRoutes } from './routes';
