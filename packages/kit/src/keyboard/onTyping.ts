/** A text field, by the names that browsers use. */
export interface TypedField {
  /** What the field holds now. */
  value?: string;
  /** Whether the field is still on a screen. */
  isConnected: boolean;
  /** Whether it takes no more text. */
  readOnly?: boolean;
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
