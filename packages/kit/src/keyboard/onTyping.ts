/** A text field as a browser's document has it: `value` is what it holds now. */
export interface TypedField {
  value?: string;
}

type Listener = (field: TypedField) => void;
const listeners = new Set<Listener>();

export function noteTyping(field: TypedField) {
  for (const listener of listeners) listener(field);
}

/** Tells of every field that the member types in. */
export function onTyping(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
