/**
 * Route names that the navigator uses to tell the two tabs apart.
 */
export const NEW_TAB = 'new';
export const AWAITING_RESPONSE_TAB = 'awaiting response';
