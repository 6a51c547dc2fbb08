import { showToast } from '@/components';

export const showSuccess = (text1: string) => showToast({ type: 'success', text1 });
export const showError = (text1: string) => showToast({ type: 'error', text1 });

/** For writes whose failure is told by a fixed text, whatever the cause. */
export const succeeds = (write: Promise<unknown>) =>
  write.then(
    () => true,
    () => false,
  );
