import { act, render, screen } from '@testing-library/react-native';
import { createContext, type ReactNode, Suspense, use, useContext } from 'react';
import { Text, TextInput } from 'react-native';
import { Guide } from '../Guide';
import { InputField } from '../InputField';
import { Modal } from '../Modal';
import { TextArea } from '../TextArea';
import { OverlayHost } from './OverlayHost';
import { Sheet } from './Sheet';
import { TapShield } from './TapShield';

// The library itself, with its portal. Nothing is laid out here, so no sheet ever starts to rise.
jest.mock('@gorhom/bottom-sheet', () => {
  const library = jest.requireActual('@gorhom/bottom-sheet');
  const { createElement } = require('react');
  return {
    ...library,
    BottomSheetTextInput: (props: object) =>
      createElement(library.BottomSheetTextInput, { ...props, testID: 'sheet-input' }),
    // A sheet that has risen tells of its closing once it has slid away.
    BottomSheetModal: (props: { onDismiss: () => void }) =>
      createElement(library.BottomSheetModal, {
        ...props,
        onDismiss: () => setTimeout(props.onDismiss, 10),
      }),
  };
});

jest.useFakeTimers();
const nextFrame = () => act(() => jest.advanceTimersByTimeAsync(20));

const ScreenName = createContext('nowhere');
const Where = () => <Text>{useContext(ScreenName)}</Text>;
const CARRIED = [ScreenName];

const useIsInFront = () => useContext(ScreenName) === 'Jobs';

const onScreen = (children: ReactNode, name = 'Jobs') => (
  <OverlayHost carries={CARRIED} useIsInFront={useIsInFront}>
    <ScreenName value={name}>{children}</ScreenName>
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

/** As the navigators freeze a screen that the member has left. */
const forever = new Promise<never>(() => {});
const Freezer = () => use(forever);

test.each([
  ['tells of its closing when the member has left its screen', [{ name: 'Chat' }], 1],
  ['is silent when its opener closes it', [{ isOpen: false }], 0],
  ['is silent when its opener opens it again at once', [{ isOpen: false }, {}], 0],
  ['is silent when its opener goes', [{ hasOpener: false }], 0],
])('a sheet %s', async (_, changes, calls) => {
  const onDismiss = jest.fn();
  const app = ({ name = 'Jobs', isOpen = true, hasOpener = true }, isFrozen = false) =>
    onScreen(
      <Suspense>
        {isFrozen && <Freezer />}
        {hasOpener && (
          <Sheet isOpen={isOpen} closesOnBack onDismiss={onDismiss}>
            <Text>Sure?</Text>
          </Sheet>
        )}
      </Suspense>,
      name,
    );
  await render(app({}));
  await nextFrame();
  for (const change of changes) await screen.rerender(app(change));
  if ('name' in changes[0]!) await screen.rerender(app(changes[0], true));
  await nextFrame();
  expect(onDismiss).toHaveBeenCalledTimes(calls);
});

test('a sheet that is part of its screen rises beneath a dialog that was open before', async () => {
  const page = (hasBar: boolean) => (
    <>
      <Modal visible title="New feature!" />
      <Sheet isOpen={hasBar} closesOnBack={false} backdropComponent={null as never}>
        <Text>Accept the job?</Text>
      </Sheet>
    </>
  );
  await render(onScreen(page(false)));
  await screen.rerender(onScreen(page(true)));
  await nextFrame();
  const [lowest, highest] = screen.getAllByText(/./, { includeHiddenElements: true });
  expect(lowest).toHaveTextContent('Accept the job?');
  expect(highest).toHaveTextContent('New feature!');
});

const OVERLAYS: [string, ReactNode][] = [
  ['sheet', sheet(<Where />)],
  [
    'modal',
    <Modal key="modal" visible>
      <Where />
    </Modal>,
  ],
  ['guide', <Guide key="guide" data={[]} ListEmptyComponent={Where} />],
];

test.each(OVERLAYS)('the content of a %s has the contexts of its screen', async (_, overlay) => {
  await render(onScreen(overlay));
  await nextFrame();
  expect(screen.getByText('Jobs')).toBeOnTheScreen();
});

test.each(OVERLAYS)('a %s takes presses only when a double tap is over', async (_, overlay) => {
  await render(onScreen(overlay));
  await act(() => jest.advanceTimersByTimeAsync(350));
  expect(screen.getByTestId(TapShield.testIds.ROOT)).toBeOnTheScreen();
  // The sheet, which never moves here, gives up waiting for its end.
  await act(() => jest.advanceTimersByTimeAsync(1500));
  expect(screen.queryByTestId(TapShield.testIds.ROOT)).toBeNull();
});

test.each(OVERLAYS)('a %s leaves with its screen', async (_, overlay) => {
  await render(onScreen(overlay));
  await nextFrame();
  await screen.rerender(onScreen(overlay, 'Chat'));
  await nextFrame();
  expect(screen.queryByText(/Jobs|Chat/)).toBeNull();
});

test('a dialog that a slip may close is over; another is back as it was left', async () => {
  const onClose = jest.fn();
  const dialog = (allowsSlip: boolean) => (
    <Modal visible allowNonInteractiveDismissal={allowsSlip} onClose={onClose}>
      <TextInput accessibilityLabel="Reply" />
    </Modal>
  );
  await render(onScreen(dialog(false)));
  const field = screen.getByLabelText('Reply');
  await screen.rerender(onScreen(dialog(false), 'Chat'));
  await screen.rerender(onScreen(dialog(false)));
  expect(screen.getByLabelText('Reply')).toBe(field);
  expect(onClose).not.toHaveBeenCalled();

  await screen.rerender(onScreen(dialog(true), 'Chat'));
  expect(onClose).toHaveBeenCalledTimes(1);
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
