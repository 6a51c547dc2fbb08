let reset = () => {};

/** The navigation, which lies above the session, gives the function that takes it back to its start. */
export function setNavigationReset(resetNavigation: () => void) {
  reset = resetNavigation;
}

export const resetAppNavigation = () => reset();
