/*
 * Checks what useComposer keeps of typed text and edits, while a request is under way and from one
 * mount to the next. The helper openChat renders the hook for a channel id, with just the
 * conversation methods that a test needs. What is typed outlives the hook, so the first test has
 * an id of its own and can't leak into the second.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ChatMessage, Conversation } from '@/services/chat';
import { endSession } from '@/services/sessionEnd';
import { useComposer } from './useComposer';

// Keeps the real useSingleAction, as the composer's behaviour under test may rest on it, and fakes
// just the toast.
jest.mock('@/components', () => ({
  ...jest.requireActual('@/components/useSingleAction'),
  showFailureToast: jest.fn(),
}));
jest.mock('@/services/storage', () => ({}));

const message = { id: 'A', text: 'It is £50', pictures: [] as object[] } as ChatMessage;
const openChat = (cid = 'chat', conversation: Partial<Conversation> = {}) =>
  renderHook(() => useComposer(cid, conversation as Conversation));

test('what is typed while an edit is on its way stays, to be sent too', async () => {
  // Replaced once edit is called, so that the test decides when the request ends.
  let answer = () => {};
  const edit = () =>
    new Promise<undefined>(resolve => {
      answer = () => resolve(undefined);
    });
  const { result } = await openChat('edited', { edit });
  await act(() => result.current.edit({ ...message, text: 'It is £500' }));
  // The promise is dropped on purpose: awaiting it would hang the test, as the answer is given
  // further down.
  await act(() => void result.current.send());
  await act(() => result.current.setText('It is £500 plus VAT'));
  await act(async () => answer());
  expect(result.current).toMatchObject({ text: 'It is £500 plus VAT', edited: { id: 'A' } });
});

test('a half-written message waits in its chat until the member logs out, and so does an edit', async () => {
  const { result, unmount } = await openChat();
  await act(() => result.current.setText('On my'));
  await act(() => result.current.edit(message));
  await act(() => result.current.setText('It is'));
  await unmount();
  expect((await openChat('other')).result.current.text).toBe('');

  const reopened = await openChat();
  expect(reopened.result.current).toMatchObject({ text: 'It is', edited: { id: 'A' } });
  // Giving up the edit brings back the draft that it had put aside.
  await act(() => reopened.result.current.edit(undefined));
  expect(reopened.result.current.text).toBe('On my');
  // The hook is still mounted, so this shows that the end of the session also empties a composer
  // that is open.
  await act(endSession);
  expect(reopened.result.current.text).toBe('');
});
