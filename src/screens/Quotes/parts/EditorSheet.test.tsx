/*
 * Checks how long a sheet's draft lives, with a bare text field in place of a real form. The parts
 * are nested as in the app: the editor stores the draft, the sheet guards it, and the content
 * reads and writes it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';
import { HalfWrittenContext, useDraftEnd, useSheetDraft } from './EditorSheet';

function Content() {
  const [name, setName] = useSheetDraft('');
  return <TextInput accessibilityLabel="Name" value={name} onChangeText={setName} />;
}

interface SheetProps {
  isOpen: boolean;
  /** A screen above the editor takes the content away, and a closed sheet slides for a while. */
  hasContent: boolean;
}

/**
 * The hook runs even without content, so it notices the closing either way.
 */
function Sheet({ isOpen, hasContent }: SheetProps) {
  const halfWritten = useDraftEnd(isOpen);
  return (
    hasContent && (
      <HalfWrittenContext value={halfWritten}>
        <Content />
      </HalfWrittenContext>
    )
  );
}

/**
 * Stores the draft above the sheet, where it survives the content's unmounting.
 */
function Editor(sheet: SheetProps) {
  const [draft, keep] = useState<unknown>();
  return (
    <HalfWrittenContext value={{ draft, keep }}>
      <Sheet {...sheet} />
    </HalfWrittenContext>
  );
}

test('a draft outlasts the content of its sheet, and ends when the sheet is closed', async () => {
  const show = (isOpen: boolean, hasContent: boolean) =>
    screen.rerender(<Editor isOpen={isOpen} hasContent={hasContent} />);
  const name = () => screen.getByLabelText('Name').props.value;
  await render(<Editor isOpen hasContent />);
  await fireEvent.changeText(screen.getByLabelText('Name'), 'Zoë');
  await show(true, false);
  await show(true, true);
  expect(name()).toBe('Zoë');

  // Closed but still showing content: this late text must not be kept, or the next opening would
  // start with it.
  await show(false, true);
  await fireEvent.changeText(screen.getByLabelText('Name'), 'Zoë!');
  await show(false, false);
  await show(true, true);
  expect(name()).toBe('');
});
