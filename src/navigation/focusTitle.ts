/** A phone has no such focus: there `HeaderTitle` calls the screen reader. */
export function focusTitle() {}
