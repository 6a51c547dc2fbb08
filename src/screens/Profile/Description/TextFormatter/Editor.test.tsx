import { fireEvent, render, screen } from '@testing-library/react-native';
import { sanitizeRichTextForWebUse } from '../richText';
import { Editor } from './Editor';

const editorWith = (text: string) => (
  <Editor
    sanitize={sanitizeRichTextForWebUse}
    text={text}
    setText={jest.fn()}
    handleTextInputOnFocus={jest.fn()}
    handleTextInputOnBlur={jest.fn()}
    inputFocused={false}
  />
);
const page = () => screen.root!.props.source.html;

it('keeps its page, until the phone ends it: then it comes back with the latest text', async () => {
  await render(editorWith('Stored text'));
  const data = JSON.stringify({ type: 'change', html: '<u>Unsaved text</u>' });
  await fireEvent(screen.root!, 'message', { nativeEvent: { data } });
  await screen.rerender(editorWith('Unsaved text'));
  expect(page()).toContain('"Stored text"');

  await fireEvent(screen.root!, 'renderProcessGone');
  expect(page()).toContain('"Unsaved text"');
});

it('takes a text that it has not given', async () => {
  await render(editorWith('Stored text'));
  await screen.rerender(editorWith('Written elsewhere'));
  expect(page()).toContain('"Written elsewhere"');
});

it("carries its library's licence notice", async () => {
  await render(editorWith(''));
  expect(page()).toMatch(/Copyright ©.*Permission is hereby granted/s);
});
