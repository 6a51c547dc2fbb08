/** A phone needs no more than label and hint. */
export const useCardName = () => ({ card: {}, content: {} });
