import { useCallback, useRef, useState } from 'react';

type Update = string | ((previous: string) => string);

/** The search text, its setter, and a reference that holds the text even before the next drawing. */
export function useDropdownSearchState() {
  const [text, setText] = useState('');
  const latestText = useRef('');

  const setSearchText = useCallback((update: Update) => {
    latestText.current = typeof update === 'function' ? update(latestText.current) : update;
    setText(latestText.current);
  }, []);

  return [text, setSearchText, latestText] as const;
}
