import { useState } from 'react';
import { EditorFrame } from './EditorFrame';
import { type EditorMessage, editorPage } from './editorPage';

export interface EditorProps {
  /** The starting content. A later value is only used if the page has to be built anew. */
  text: string;
  /** Gets the editor's whole markup after every change, not yet sanitised. */
  setText: (html: string) => void;
  handleTextInputOnFocus: () => void;
  handleTextInputOnBlur: () => void;
  inputFocused: boolean;
}

interface SanitizerProps {
  /** Handed in: imported here, its parser would be shared by two scripts and load with every start. */
  sanitize: (html: string) => string;
}

export function Editor({
  sanitize,
  text,
  setText,
  handleTextInputOnFocus,
  handleTextInputOnBlur,
  inputFocused,
}: EditorProps & SanitizerProps) {
  const [{ page, build }, setBuilt] = useState(() => ({
    page: editorPage(sanitize(text)),
    build: 0,
  }));

  function rebuild() {
    handleTextInputOnBlur();
    setBuilt({ page: editorPage(sanitize(text)), build: build + 1 });
  }

  function receive(message: EditorMessage) {
    if (message.type === 'change') setText(message.html);
    else if (message.type === 'focus') handleTextInputOnFocus();
    else if (message.type === 'blur') handleTextInputOnBlur();
  }

  return (
    <EditorFrame
      key={build}
      page={page}
      isFocused={inputFocused}
      onMessage={receive}
      onLost={rebuild}
    />
  );
}
