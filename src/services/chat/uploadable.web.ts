/** A browser's form data takes only the bytes. */
export async function toUploadable(uri: string): Promise<string | File> {
  const blob = await (await fetch(uri)).blob();
  return new File([blob], 'picture', { type: blob.type });
}
