// The sheet's own text input throws in browsers when it loses focus.
export { TextInput as FieldInput } from 'react-native';

/**
 * A press elsewhere ends a word that is still being composed, and the browser then scrolls back to
 * its field: the press is lost. So the word ends before its field can be scrolled away, but not while
 * the text inside the field is scrolled.
 */
document.addEventListener('compositionstart', ({ target }) => {
  const field = target as HTMLElement;
  const endWord = (touch: TouchEvent) => {
    if (touch.target !== field || field.scrollHeight <= field.clientHeight) field.blur();
  };
  document.addEventListener('touchmove', endWord, { passive: true });
  document.addEventListener(
    'compositionend',
    () => document.removeEventListener('touchmove', endWord),
    { once: true },
  );
});
