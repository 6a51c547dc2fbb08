/*
 * Tests when the editor rebuilds its page, by reading the HTML handed to the web view.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { sanitizeRichTextForWebUse } from '../richText';
import { Editor } from './Editor';

/**
 * As in the real form, typed text wins over whatever is stored later.
 */
function Form({ stored }: { stored: string }) {
  const [typed, setTyped] = useState<string>();
  return (
    <Editor
      sanitize={sanitizeRichTextForWebUse}
      text={typed ?? stored}
      setText={setTyped}
      handleTextInputOnFocus={jest.fn()}
      handleTextInputOnBlur={jest.fn()}
      inputFocused={false}
    />
  );
}
const page = () => screen.root!.props.source.html;

// Typing updates the text but not the page's source, which would reload it under the caret; so
// "Newer text" stays there. Only the lost page is rebuilt, from the typed text, with the `<u>`
// removed by the sanitiser.
it('shows the stored text as it is by now, until the member types', async () => {
  await render(<Form stored="Stored text" />);
  await screen.rerender(<Form stored="Newer text" />);
  expect(page()).toContain('"Newer text"');

  const data = JSON.stringify({ type: 'change', html: '<u>Unsaved text</u>' });
  await fireEvent(screen.root!, 'message', { nativeEvent: { data } });
  await screen.rerender(<Form stored="Newest text" />);
  expect(page()).toContain('"Newer text"');

  // A phone has ended the page.
  await fireEvent(screen.root!, 'renderProcessGone');
  expect(page()).toContain('"Unsaved text"');
});

it("carries its library's licence notice", async () => {
  await render(<Form stored="" />);
  expect(page()).toMatch(/Copyright ©.*Permission is hereby granted/s);
});
