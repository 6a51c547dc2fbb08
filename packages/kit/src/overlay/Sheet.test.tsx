import { act, render, screen } from '@testing-library/react-native';
import { createContext, type ReactNode, useContext } from 'react';
import { Text } from 'react-native';
import { Guide } from '../Guide';
import { InputField } from '../InputField';
import { Modal } from '../Modal';
import { TextArea } from '../TextArea';
import { OverlayHost } from './OverlayHost';
import { Sheet } from './Sheet';

// The library itself, with its portal. Nothing is laid out here, so no sheet ever starts to rise.
jest.mock('@gorhom/bottom-sheet', () => {
  const library = jest.requireActual('@gorhom/bottom-sheet');
  const { createElement } = require('react');
  return {
    ...library,
    BottomSheetTextInput: (props: object) =>
      createElement(library.BottomSheetTextInput, { ...props, testID: 'sheet-input' }),
  };
});

jest.useFakeTimers();
const nextFrame = () => act(() => jest.advanceTimersByTimeAsync(20));

const ScreenName = createContext('nowhere');
const Where = () => <Text>{useContext(ScreenName)}</Text>;
const CARRIED = [ScreenName];

const onScreen = (children: ReactNode) => (
  <OverlayHost carries={CARRIED}>
    <ScreenName value="Jobs">{children}</ScreenName>
  </OverlayHost>
);
const sheet = (children: ReactNode, isOpen = true) => (
  <Sheet isOpen={isOpen} closesOnBack>
    {children}
  </Sheet>
);

test('a sheet that is closed before it has started to rise goes', async () => {
  await render(onScreen(sheet(<Text>Sure?</Text>)));
  await nextFrame();
  expect(screen.getByText('Sure?')).toBeOnTheScreen();
  await screen.rerender(onScreen(sheet(<Text>Sure?</Text>, false)));
  await nextFrame();
  expect(screen.queryByText('Sure?')).toBeNull();
});

test.each([
  ['sheet', sheet(<Where />)],
  [
    'modal',
    <Modal key="modal" visible>
      <Where />
    </Modal>,
  ],
  ['guide', <Guide key="guide" data={[]} ListEmptyComponent={Where} />],
])('the content of a %s has the contexts of the screen that opened it', async (_, overlay) => {
  await render(onScreen(overlay));
  await nextFrame();
  expect(screen.getByText('Jobs')).toBeOnTheScreen();
});

test('fields tell a sheet of their keyboard, and only a sheet', async () => {
  const fields = (
    <>
      <InputField />
      <TextArea />
    </>
  );
  await render(onScreen(fields));
  expect(screen.queryByTestId('sheet-input')).toBeNull();
  await render(onScreen(sheet(fields)));
  await nextFrame();
  expect(screen.getAllByTestId('sheet-input')).toHaveLength(2);
});
