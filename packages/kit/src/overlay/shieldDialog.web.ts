import { DOUBLE_TAP_MS } from './TapShield';

/**
 * Keeps the second tap of a double tap off a dialog of the browser's own that has just opened, and
 * off what lies beneath once it has closed.
 */
export function shieldDialog(dialog: HTMLDialogElement) {
  dialog.style.pointerEvents = 'none';
  setTimeout(() => dialog.style.removeProperty('pointer-events'), DOUBLE_TAP_MS);

  dialog.addEventListener('close', () => {
    const shield = document.createElement('div');
    shield.style.cssText = 'position: fixed; inset: 0; z-index: 1';
    document.body.append(shield);
    setTimeout(() => shield.remove(), DOUBLE_TAP_MS);
  });
}
