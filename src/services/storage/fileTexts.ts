const UNITS = ['KB', 'MB', 'GB', 'TB'];

/** `kilobyteDecimals` hold for sizes of whole kilobytes, `decimals` for smaller and larger ones. */
export function bytesToSize(bytes: number, decimals = 1, kilobyteDecimals = 0): string {
  if (bytes === 0) return '0Bytes';
  let size = bytes / 1024;
  let unit = 0;
  while (size >= 1024 && unit < UNITS.length - 1) {
    size /= 1024;
    unit += 1;
  }
  const isInKilobytes = unit === 0 && size >= 1;
  return `${size.toFixed(isInKilobytes ? kilobyteDecimals : decimals)}${UNITS[unit]}`;
}

/** "PNG, JPG and PDF". */
export function listExtensions(extensions: string[], conjunction: 'and' | 'or'): string {
  const names = extensions.map(extension => extension.toUpperCase());
  return `${names.slice(0, -1).join(', ')} ${conjunction} ${names.at(-1)}`;
}

export const generateValidationRulesString = (extensions: string[], maxBytes: number) =>
  `You may only upload ${listExtensions(extensions, 'and')} file types. Maximum file size is ${bytesToSize(maxBytes, 0)}.`;
