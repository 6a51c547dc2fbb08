/** On phones the navigation never changes. */
export const isScreenFilledIn = () => false;
