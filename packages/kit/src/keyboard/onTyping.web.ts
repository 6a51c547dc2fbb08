import type { TypedField } from './onTyping';

const TYPES = ['input', 'drop'];

/** Tells of every field that the member types in, or gives a file. */
export function onTyping(listener: (field: TypedField) => void): () => void {
  const note = ({ target }: Event) => listener(target as HTMLInputElement);
  for (const type of TYPES) document.addEventListener(type, note, { capture: true });
  return () => {
    for (const type of TYPES) document.removeEventListener(type, note, { capture: true });
  };
}
