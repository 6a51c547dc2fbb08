import { useAtom } from 'jotai';
import { showFailureToast, useSingleAction } from '@/components';
import type { ChatMessage, ChatPicture, Conversation } from '@/services/chat';
import { pickImage } from '@/services/storage';
import { type ChatDraft, draftsAtom } from '../state';

const EMPTY: ChatDraft = { text: '', pictures: [] };

/** What the member is writing: a new message, or a change to an old one while the new one waits. */
export function useComposer(cid: string, conversation: Conversation) {
  const [drafts, setDrafts] = useAtom(draftsAtom);
  const { edited, ...draft } = drafts[cid] ?? EMPTY;
  const { text, pictures } = edited ?? draft;
  const canSend = text.trim() !== '' || pictures.length > 0;
  const setDraft = (update: (current: ChatDraft) => ChatDraft) =>
    setDrafts(all => ({ ...all, [cid]: update(all[cid] ?? EMPTY) }));
  const change = (fields: Partial<ChatDraft>) => setDraft(current => ({ ...current, ...fields }));

  const [send, isSending] = useSingleAction(async () => {
    if (!canSend) return;
    if (!edited) {
      setDraft(() => EMPTY);
      return conversation.send({ ...draft, text: text.trim() });
    }
    // The draft of the new message stays: only the edited message is done.
    const endEditing = () =>
      setDraft(current =>
        current.edited === edited ? { ...current, edited: undefined } : current,
      );
    await conversation.edit(edited, text.trim()).then(endEditing, showFailureToast);
  });

  const [addPicture] = useSingleAction(async () => {
    const picture = await pickImage().catch(showFailureToast);
    if (!picture) return;
    // An empty file has no address: in its place the browser would send the app's own page.
    if (!picture.uri) return showFailureToast();
    setDraft(current => ({ ...current, pictures: [...current.pictures, picture] }));
  });

  return {
    text,
    edited,
    quoted: edited ? undefined : draft.quoted,
    pictures: edited ? [] : pictures,
    canSend,
    isSending,
    send,
    addPicture,
    removePicture: (picture: ChatPicture) =>
      change({ pictures: pictures.filter(other => other !== picture) }),
    setText: (typed: string) =>
      change(edited ? { edited: { ...edited, text: typed } } : { text: typed }),
    edit: (message?: ChatMessage) => change({ edited: message }),
    reply: (quoted?: ChatMessage) => change({ quoted, edited: undefined }),
  };
}
