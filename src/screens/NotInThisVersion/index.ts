import { lazyScreen } from '@/navigation/lazyScreen';

export const NotInThisVersion = lazyScreen(
  async () => (await import('./NotInThisVersion')).NotInThisVersion,
);
