import { randomUUID } from 'expo-crypto';
import type { Event } from 'stream-chat';
import { createObservableState } from '@/services/observableState';
import { createQueue } from '@/services/queue';
import { captureException } from '@/services/telemetry';
import type { ChatChannel } from './channels';
import {
  type ChatMessage,
  type ChatPicture,
  mergeMessages,
  type ServiceMessage,
  toChatMessage,
  withChange,
  withLatestPage,
} from './messages';
import { changeOutbox } from './outbox';
import { toUploadable } from './uploadable';

const PAGE_SIZE = 25;
/** The most that the service gives at once. */
const LARGEST_PAGE = 300;
const UPLOAD_TIME_LIMIT = 60_000;

export type Draft = Pick<ChatMessage, 'text' | 'pictures' | 'quoted'>;

export type Conversation = ReturnType<typeof createConversation>;

interface ConversationState {
  /** What the service has, oldest first and without gaps. */
  history: ChatMessage[];
  earlier: 'some' | 'none' | 'loading' | 'failed';
  /** The homeowner has read everything up to this time. */
  readUntil: number;
  capabilities: readonly string[];
}

/** An attempt that seemed to fail has arrived after all. */
const isDuplicate = (error: unknown) =>
  error instanceof Error && /already exists/.test(error.message);

/** One open channel: its messages, live from `start` on, and what the member can do with them. */
export function createConversation(channel: ChatChannel) {
  const client = channel.getClient();
  const ownId = client.userID;
  const convert = (message: ServiceMessage) => toChatMessage(message, ownId);
  /** Messages arrive in the order in which they were written. */
  const enqueue = createQueue();

  const readChannel = () => ({
    readUntil: Math.max(
      0,
      ...Object.values(channel.state.read)
        .filter(({ user }) => user.id !== ownId)
        .map(({ last_read }) => last_read.getTime()),
    ),
    capabilities: channel.data?.own_capabilities ?? [],
  });

  // Whatever found the channel brought its last messages: they show at once.
  const atHand = channel.state.latestMessages.slice(-PAGE_SIZE).map(convert);
  const { getState, subscribe, update } = createObservableState<ConversationState>({
    history: atHand,
    earlier: atHand.length < PAGE_SIZE ? 'none' : 'some',
    ...readChannel(),
  });

  const dropUnsent = (isDropped: (id: string) => boolean) =>
    changeOutbox(channel.cid, unsent => unsent.filter(({ id }) => !isDropped(id)));

  function show(history: ChatMessage[], rest?: Partial<ConversationState>) {
    update({ history, ...readChannel(), ...rest });
    dropUnsent(id => history.some(message => message.id === id));
  }

  const add = (message: ServiceMessage) =>
    show(mergeMessages(getState().history, [convert(message)]));
  const change = (message: ServiceMessage) =>
    show(withChange(getState().history, convert(message)));

  /** A page brings the unread count of the moment it was asked for, and would undo a `markRead`. */
  let pagesUnderWay: Promise<unknown> = Promise.resolve();
  function awaitPage<Page>(request: Promise<Page>) {
    pagesUnderWay = Promise.allSettled([pagesUnderWay, request]).then(() => {});
    return request;
  }

  async function loadLatest(limit: number) {
    const { messages } = await awaitPage(channel.watch({ messages: { limit } }));
    show(withLatestPage(getState().history, messages.map(convert)), {
      earlier: messages.length < limit ? 'none' : 'some',
    });
  }

  /** Reads all that is shown again: it may have been edited or deleted meanwhile. */
  const catchUp = () => loadLatest(Math.min(getState().history.length + PAGE_SIZE, LARGEST_PAGE));

  async function loadEarlier() {
    const { history, earlier } = getState();
    const oldestId = history[0]?.id;
    if (!oldestId || earlier === 'none' || earlier === 'loading') return;
    update({ earlier: 'loading' });
    try {
      const { messages } = await awaitPage(
        channel.query({ messages: { limit: PAGE_SIZE, id_lt: oldestId } }),
      );
      // Catching up has begun the history anew: this page would leave a gap.
      if (getState().history[0]?.id !== oldestId) return update({ earlier: 'some' });
      show(mergeMessages(getState().history, messages.map(convert)), {
        earlier: messages.length < PAGE_SIZE ? 'none' : 'some',
      });
    } catch (error) {
      captureException(error);
      update({ earlier: 'failed' });
    }
  }

  function follow({ type, cid, message, hard_delete }: Event) {
    if (type === 'connection.recovered') catchUp().catch(captureException);
    if (cid !== channel.cid) return;
    if (!message) return update(readChannel());
    if (message.parent_id && !message.show_in_channel) return;
    if (type === 'message.new') add(message);
    else if (hard_delete) show(getState().history.filter(({ id }) => id !== message.id));
    else change(message);
  }

  function start() {
    loadLatest(PAGE_SIZE).catch(captureException);
    // On the client, because a channel's own listeners don't hear of a recovery.
    return client.on(follow).unsubscribe;
  }

  async function upload({ uri, fileName, mimeType }: ChatPicture) {
    const { file } = await channel.sendImage(
      await toUploadable(uri),
      fileName ?? 'picture.jpg',
      mimeType ?? 'image/jpeg',
      undefined,
      { timeout: UPLOAD_TIME_LIMIT },
    );
    return { type: 'image', image_url: file };
  }

  async function post({ id, text, pictures, quoted }: ChatMessage) {
    const attachments = await Promise.all(pictures.map(upload));
    const { message } = await channel.sendMessage({
      id,
      text,
      attachments,
      quoted_message_id: quoted?.id,
    });
    // The service's moderation refuses with a message of its own.
    if (message.type === 'error') throw new Error('The chat service refused the message');
    add(message);
  }

  /** Every attempt has the same id, so the homeowner never gets a message twice. */
  async function deliver(message: ChatMessage) {
    const mark = (delivery: ChatMessage['delivery']) =>
      changeOutbox(channel.cid, unsent =>
        unsent.map(other => (other.id === message.id ? { ...message, delivery } : other)),
      );
    mark('sending');
    try {
      await enqueue(() => post(message));
    } catch (error) {
      if (isDuplicate(error)) await catchUp().catch(captureException);
      else captureException(error);
      mark('failed');
    }
  }

  function send(draft: Draft) {
    const now = Date.now();
    const message: ChatMessage = {
      ...draft,
      id: randomUUID(),
      files: [],
      isOwn: true,
      delivery: 'sending',
      createdAt: now,
      updatedAt: now,
    };
    changeOutbox(channel.cid, unsent => [...unsent, message]);
    deliver(message);
  }

  return {
    getState,
    subscribe,
    start,
    loadEarlier,
    send,
    retry: deliver,

    async edit(message: ChatMessage, text: string) {
      const isUnsent = !getState().history.some(({ id }) => id === message.id);
      if (isUnsent && message.delivery === 'failed') return void deliver({ ...message, text });
      change((await client.partialUpdateMessage(message.id, { set: { text } })).message);
    },

    async remove(message: ChatMessage) {
      if (message.delivery === 'failed') return dropUnsent(id => id === message.id);
      change((await client.deleteMessage(message.id)).message);
    },

    async setPinned({ id }: ChatMessage, isPinned: boolean) {
      const answer = await (isPinned ? client.pinMessage(id) : client.unpinMessage(id));
      change(answer.message);
    },

    async flag({ id }: ChatMessage) {
      await client.flagMessage(id);
    },

    async banAuthor({ authorId = '' }: ChatMessage) {
      await channel.banUser(authorId, {});
    },

    /** After a failure the messages stay unread until the next call. */
    markRead() {
      pagesUnderWay
        .then(() => (channel.countUnread() > 0 ? channel.markRead() : undefined))
        .catch(captureException);
    },
  };
}
