/*
 * Builds a modal dialog directly in the page, outside React, and removes it once it closes. The
 * dialog's returnValue carries the outcome: a button closes with its own text, while Escape or a
 * click outside leaves it empty and leads to onDismiss.
 */
import { shieldDialog } from '@bwk/kit/overlay';
import { onSessionEnd } from '@/services/sessionEnd';
import type { ShowAlert } from './alert.types';

const dialogStyle = `
  max-width: min(320px, 100vw - 96px); padding: 24px; border: 0; border-radius: 12px; color: #262626;
  font-family: openSans_regular, sans-serif; font-size: 16px; line-height: 24px;
  box-shadow: 0 8px 32px rgb(0 0 0 / 24%);`;
const titleStyle = 'margin: 0 0 8px; font-size: 20px; font-family: openSans_semi-bold, sans-serif;';
const buttonStyle = `
  padding: 12px 16px; border: 0; border-radius: 8px; background: none; cursor: pointer; white-space: nowrap;
  font: inherit; font-family: openSans_semi-bold, sans-serif;`;
const buttonColours = { default: '#0058A2', cancel: '#0058A2', destructive: '#D10A38' };

/**
 * textContent puts the text in as it is, so markup in a title or message shows as characters.
 */
function element<Tag extends keyof HTMLElementTagNameMap>(tag: Tag, style: string, text = '') {
  const made = document.createElement(tag);
  made.style.cssText = style;
  made.textContent = text;
  return made;
}

export const showAlert: ShowAlert = (title, message, buttons, onDismiss) => {
  const dialog = element('dialog', dialogStyle);
  const row = element(
    'div',
    'display: flex; flex-wrap: wrap; justify-content: flex-end; margin: 16px -8px -8px;',
  );
  for (const { text, style = 'default', onPress } of buttons) {
    const button = element('button', `${buttonStyle} color: ${buttonColours[style]};`, text);
    // The close event is delivered later, so onPress runs before the dialog is taken out of the
    // page.
    button.onclick = () => {
      dialog.close(text);
      onPress?.();
    };
    row.append(button);
  }
  dialog.append(element('h2', titleStyle, title), element('p', 'margin: 0;', message), row);
  dialog.setAttribute('aria-label', title);
  // A click on the backdrop has the dialog itself as its target, one on a text or button has that
  // element.
  dialog.onclick = event => {
    if (event.target === dialog) dialog.close();
  };
  // In a tab that another member has taken over, its buttons would act on that member.
  const stop = onSessionEnd(() => dialog.remove());
  dialog.onclose = () => {
    stop();
    dialog.remove();
    if (!dialog.returnValue) onDismiss?.();
  };
  // showModal throws for a dialog outside the document, so appending comes first.
  document.body.append(dialog);
  dialog.showModal();
  shieldDialog(dialog);
};
