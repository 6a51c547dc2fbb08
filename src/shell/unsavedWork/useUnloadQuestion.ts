/** An app on a phone has no tab to close. */
export function useUnloadQuestion() {}
