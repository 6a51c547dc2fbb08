export interface RequestParams {
  path?: Record<string, string | number>;
  query?: Record<string, unknown>;
  header?: Record<string, string>;
}

export type QuerySerializer = (query: Record<string, unknown>) => string;

const encodeCharacter = (character: string) =>
  `%${character.charCodeAt(0).toString(16).toUpperCase()}`;

const encodeFormText = (value: unknown) =>
  encodeURIComponent(String(value))
    .replace(/[!'()~]/g, encodeCharacter)
    .replace(/%20/g, '+');

/** Writes the entries that hold a value; 0, false and the empty text count as values. */
export const defaultSerializer: QuerySerializer = query =>
  Object.entries(typeof query === 'object' && query ? query : {})
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${encodeFormText(key)}=${encodeFormText(value)}`)
    .join('&');

function encodePathValue(name: string, value: string | number) {
  // These two survive encoding and would change which path is called.
  if (value === '.' || value === '..') throw new Error(`"${value}" is no valid ${name}`);
  return encodeURIComponent(value);
}

export function createFinalURL(
  pathTemplate: string,
  {
    baseUrl = '',
    params,
    querySerializer,
  }: { baseUrl?: string; params: RequestParams; querySerializer: QuerySerializer },
): string {
  let url = baseUrl.replace(/\/+$/, '') + pathTemplate;
  for (const [name, value] of Object.entries(params.path ?? {})) {
    const text = encodePathValue(name, value);
    url = url.replace(`{${name}}`, () => text);
  }
  const query = params.query && querySerializer(params.query);
  return query ? `${url}?${query}` : url;
}
