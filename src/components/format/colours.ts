/**
 * Fixed colours in the six-digit hex form that `applyAlpha` accepts.
 */
export const tokenColorBlueGrey = '#62687A';
export const tokenColorSystemWhite = '#FFFFFF';
