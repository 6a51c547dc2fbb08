import { DOUBLE_TAP_MS } from './TapShield';

/**
 * For a dialog of the browser's own that has closed: the second tap of a double tap on its button
 * would press what lay beneath.
 */
export function shieldPage() {
  const shield = document.createElement('div');
  shield.style.cssText = 'position: fixed; inset: 0; z-index: 1';
  document.body.append(shield);
  setTimeout(() => shield.remove(), DOUBLE_TAP_MS);
}
