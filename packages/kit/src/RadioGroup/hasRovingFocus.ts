/** On a phone every option stays open to the screen reader. */
export const hasRovingFocus = false;
