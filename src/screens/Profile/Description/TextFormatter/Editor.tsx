import { useEffect, useEffectEvent, useState } from 'react';
import { EditorFrame } from './EditorFrame';
import { type EditorMessage, editorPage } from './editorPage';

export interface EditorProps {
  /** The text that `setText` got last. Any other replaces the content, and the caret is lost. */
  text: string;
  /** Gets the whole content after every change, sanitised. */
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
  // The text that the editor's page shows.
  const [content, setContent] = useState(text);

  function rebuild() {
    handleTextInputOnBlur();
    setBuilt({ page: editorPage(sanitize(text)), build: build + 1 });
    setContent(text);
  }
  const follow = useEffectEvent(rebuild);
  const isOutdated = text !== content;
  useEffect(() => {
    if (isOutdated) follow();
  }, [isOutdated]);

  function type(html: string) {
    setContent(html);
    setText(html);
  }

  function receive(message: EditorMessage) {
    if (message.type === 'change') type(sanitize(message.html));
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
