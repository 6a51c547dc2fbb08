const isScreenFilledIn = () => false;

/** On phones nobody asks: the navigation never changes there. */
export const useFilledInScreen = () => isScreenFilledIn;
