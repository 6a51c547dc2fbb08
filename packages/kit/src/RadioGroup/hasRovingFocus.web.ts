/** In browsers one option takes part in tabbing; the arrow keys lead to the others. */
export const hasRovingFocus = true;
