import { getReadyNavigation } from '@/navigation';

const openScreen = () => getReadyNavigation()?.getCurrentRoute()?.key;
let last: { screen?: string; field: HTMLInputElement } | undefined;

function noteField({ target }: Event) {
  last = { screen: openScreen(), field: target as HTMLInputElement };
}
document.addEventListener('input', noteField, { capture: true });
document.addEventListener('drop', noteField, { capture: true });

/** Whether the open screen holds a text, a choice or a file of the member, unless it was sent. */
export const isScreenFilledIn = () =>
  last !== undefined &&
  last.screen === openScreen() &&
  !(last.field.isConnected && last.field.value === '');
