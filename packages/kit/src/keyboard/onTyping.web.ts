import type { TypedField } from './onTyping';

/** Tells of every field that the member types in. */
export function onTyping(listener: (field: TypedField) => void): () => void {
  const note = ({ target }: Event) => listener(target as HTMLInputElement);
  document.addEventListener('input', note, { capture: true });
  return () => document.removeEventListener('input', note, { capture: true });
}
