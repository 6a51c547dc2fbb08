/** Only the open screen and what lies around it: the other screens are hidden. */
const isShown = (element: Element) => getComputedStyle(element).visibility === 'visible';

/** In the menu beside the screens, or the tabs below them. */
const isInMenu = (element: Element) => element.closest('[role="navigation"]') !== null;

let title: HTMLElement | undefined;
let hasFocused = false;
/** What had the focus last in each screen, by its title. */
const places = new WeakMap<HTMLElement, HTMLElement>();

document.addEventListener('focusin', ({ target }) => {
  hasFocused = true;
  if (title) places.set(title, target as HTMLElement);
});

/**
 * A screen that opens or closes takes the focus with it. The title of the one that is open now gets
 * it, or what led away from there, and the next Tab goes on from there.
 */
export function focusTitle() {
  const last = title;
  title = [...document.querySelectorAll('h1')].find(
    heading => heading.textContent && isShown(heading),
  );
  const focused = document.activeElement ?? document.body;
  const isLost = focused === document.body || !isShown(focused);
  const hasLeftMenu = title !== last && isInMenu(focused);
  // A page that has just loaded begins at its top.
  if (!title || !hasFocused || !(isLost || hasLeftMenu)) return;

  const place = places.get(title);
  const canReturn = place && isShown(place) && !isInMenu(place) && !place.matches('input, textarea');
  title.tabIndex = -1;
  (canReturn ? place : title).focus({ preventScroll: true });
}
