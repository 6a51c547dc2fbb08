const textAfterLast = (separator: string) => (text: string) =>
  text.slice(text.lastIndexOf(separator) + 1);

export const lastSegmentOf = textAfterLast('/');

/** The whole name when it has no extension. */
export const extensionOf = textAfterLast('.');
