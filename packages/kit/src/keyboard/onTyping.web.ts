import type { TypedField } from './onTyping';

const TYPES = ['input', 'drop'];

/** Stands for the field that took a file: a page removes it as soon as it has the file. */
const FILE_FIELD: TypedField = { isConnected: true };

/** Tells of every field that the member types in, or gives a file. */
export function onTyping(listener: (field: TypedField) => void): () => void {
  const note = ({ type, target }: Event) => {
    const field = target as HTMLInputElement;
    listener(type === 'drop' || field.type === 'file' ? FILE_FIELD : field);
  };
  for (const type of TYPES) document.addEventListener(type, note, { capture: true });
  return () => {
    for (const type of TYPES) document.removeEventListener(type, note, { capture: true });
  };
}
