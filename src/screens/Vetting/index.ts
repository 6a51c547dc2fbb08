/*
 * Exports the applicant's stack behind a dynamic import of its code.
 */
import { lazyScreen } from '@/navigation';

export const PreRvmStack = lazyScreen(async () => (await import('./PreRvmStack')).PreRvmStack);
