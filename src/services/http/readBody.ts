function isBrokenJson(text: string) {
  try {
    JSON.parse(text);
    return false;
  } catch {
    return /^\s*[[{"]/.test(text);
  }
}

/** When the connection is lost in mid-body, a phone's `text()` succeeds with the part that came. */
export async function readBody(answer: Response): Promise<string> {
  const text = await answer.text();
  const length = answer.headers.has('content-encoding')
    ? null
    : answer.headers.get('content-length');
  // A body that came packed or in chunks names no length: only its form can tell.
  const isCut = length
    ? new TextEncoder().encode(text).length < Number(length)
    : answer.headers.get('content-type')?.includes('json') && isBrokenJson(text);
  if (isCut) throw new Error('The answer was cut short');
  return text;
}
