/*
 * Keeps the screen behind a dynamic import, which runs when called for.
 */
import { lazyScreen } from '@/navigation';

export const NotInThisVersion = lazyScreen(
  async () => (await import('./NotInThisVersion')).NotInThisVersion,
);
