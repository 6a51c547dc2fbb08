/** Other screens than the open one are hidden. */
const isShown = (element: Element) => getComputedStyle(element).visibility === 'visible';

/** A sheet or dialog that has closed is still there for a moment, as a picture. */
const isFading = (element: Element) => element.closest('[aria-hidden="true"]') !== null;

/** In the menu beside the screens, or the tabs below them. */
const isInMenu = (element: Element) => element.closest('[role="navigation"]') !== null;

let title: HTMLElement | undefined;
/** The control that had the focus last in each screen, by its title. Text fields open a keyboard. */
const controls = new WeakMap<HTMLElement, HTMLElement>();
let hasFocused = false;
let frame = 0;

document.addEventListener('focusin', event => {
  const target = event.target as HTMLElement;
  hasFocused = true;
  // What lies in a sheet over the screen goes with the sheet.
  if (!title || title.closest('[inert]') || isInMenu(target)) return;
  if (!target.matches('input, textarea')) controls.set(title, target);
});

/** A title can come later than its screen, or lie beneath a sheet that is about to close. */
const waiting = new MutationObserver(focusTitle);

/**
 * A screen that opens or closes takes the focus with it. The title of the one that is open now gets
 * it, or after a way back the control that led away, and the next Tab goes on from there.
 */
export function focusTitle() {
  cancelAnimationFrame(frame);
  // Once the frame is drawn, nothing has to be laid out for it.
  frame = requestAnimationFrame(() => setTimeout(moveFocus));
}

function moveFocus() {
  const last = title;
  const found = [...document.querySelectorAll('h1')].find(
    heading => isShown(heading) && !isFading(heading),
  );
  if (!found || found.closest('[inert]')) {
    const attributeFilter = ['inert'];
    return waiting.observe(document.body, { childList: true, subtree: true, attributeFilter });
  }
  waiting.disconnect();
  title = found;

  const focused = document.activeElement ?? document.body;
  const hasLeftMenu = title !== last && isInMenu(focused);
  const isLost = focused === document.body || isFading(focused) || !isShown(focused);
  // A page that has just loaded begins at its top.
  if (!hasFocused || !(isLost || hasLeftMenu)) return;

  const control = hasLeftMenu ? undefined : controls.get(title);
  title.tabIndex = -1;
  (control && isShown(control) ? control : title).focus({ preventScroll: true });
}
