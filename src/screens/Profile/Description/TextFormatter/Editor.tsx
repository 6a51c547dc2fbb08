import { useState } from 'react';
import { EditorFrame } from './EditorFrame';
import { type EditorMessage, editorPage } from './editorPage';

export interface EditorProps {
  /** The starting content. Later values don't reach the editor. */
  text: string;
  /** Gets the editor's whole markup after every change, not yet sanitised. */
  setText: (html: string) => void;
  handleTextInputOnFocus: () => void;
  handleTextInputOnBlur: () => void;
  inputFocused: boolean;
}

export function Editor({
  text,
  setText,
  handleTextInputOnFocus,
  handleTextInputOnBlur,
  inputFocused,
}: EditorProps) {
  const [page] = useState(() => editorPage(text));

  function receive(message: EditorMessage) {
    if (message.type === 'change') setText(message.html);
    else if (message.type === 'focus') handleTextInputOnFocus();
    else if (message.type === 'blur') handleTextInputOnBlur();
  }

  return <EditorFrame page={page} isFocused={inputFocused} onMessage={receive} />;
}
