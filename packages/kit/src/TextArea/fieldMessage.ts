/** What is pasted beyond the limit gets cut: the field says when it is full. */
export const limitNote = (text = '', maxLength = Number.POSITIVE_INFINITY) =>
  text.length < maxLength ? undefined : '0 characters remaining';

/** Ties a message to its field: a browser finds it by its id, a phone's screen reader gets its text. */
export const describedBy = (id: string, message?: string): object =>
  message ? { 'aria-describedby': id, accessibilityHint: message } : {};
