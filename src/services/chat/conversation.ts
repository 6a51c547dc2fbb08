import { randomUUID } from 'expo-crypto';
import type { Event } from 'stream-chat';
import { createObservableState } from '@/services/observableState';
import { createQueue } from '@/services/queue';
import { captureException } from '@/services/telemetry';
import type { ChatChannel } from './channels';
import { growingPause } from './growingPause';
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
  /** What the service has, oldest first and without gaps, unless `gapAfter` names one. */
  history: ChatMessage[];
  /**
   * Until the latest messages have been read: the last one that was known before. What comes after
   * it may follow a gap. Empty when none was known.
   */
  gapAfter?: string;
  earlier: 'some' | 'none' | 'loading' | 'failed';
  /** The homeowner has read everything up to this time. */
  readUntil: number;
  capabilities: readonly string[];
}

/** An earlier attempt, which seemed to fail, has arrived after all. */
const isDuplicate = (error: unknown) =>
  error instanceof Error && /already exists/.test(error.message);

/** The service's codes for what it doesn't have, and for what isn't the company's. */
const MISSING = 16;
const FORBIDDEN = 17;

/** Since the first attempt to send it, which may have arrived with the old text. */
const hasNewText = ({ createdAt, updatedAt }: ChatMessage) => updatedAt > createdAt;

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

  // The request that found the channel also brought its last messages: they show at once.
  const atHand = channel.state.latestMessages.slice(-PAGE_SIZE).map(convert);
  const { getState, subscribe, update } = createObservableState<ConversationState>({
    history: atHand,
    gapAfter: atHand.at(-1)?.id ?? '',
    earlier: atHand.length < PAGE_SIZE ? 'none' : 'some',
    ...readChannel(),
  });

  const dropUnsent = (droppedId: string) =>
    changeOutbox(channel.cid, unsent => unsent.filter(({ id }) => id !== droppedId));

  function show(history: ChatMessage[], rest?: Partial<ConversationState>) {
    update({ history, ...readChannel(), ...rest });
    const texts = new Map(history.map(({ id, text }) => [id, text]));
    const hasArrived = (message: ChatMessage) =>
      texts.has(message.id) && (!hasNewText(message) || texts.get(message.id) === message.text);
    changeOutbox(channel.cid, unsent => unsent.filter(message => !hasArrived(message)));
  }

  const add = (message: ServiceMessage) =>
    show(mergeMessages(getState().history, [convert(message)]));
  const change = (message: ServiceMessage) =>
    show(withChange(getState().history, convert(message)));

  let latestCatchUp: symbol | undefined;
  let isOpen = false;
  /** The messages that the member saw while some could be missing from them. */
  let seen: ChatMessage[] = [];

  const wasSeen = ({ id, createdAt }: ChatMessage) =>
    createdAt < (seen[0]?.createdAt ?? 0) || seen.some(message => message.id === id);

  function markRead(mayMissSome = false) {
    if (mayMissSome) seen = getState().history;
    else if (channel.countUnread() > 0) channel.markRead().catch(captureException);
  }

  /**
   * Reads the latest messages until that succeeds, or the channel is closed. Those that are shown
   * are read again: they may have been edited or deleted meanwhile. An answer that comes after the
   * closing still tells whether the member saw them all.
   */
  async function catchUp(limit = Math.min(getState().history.length + PAGE_SIZE, LARGEST_PAGE)) {
    const thisCatchUp = Symbol();
    latestCatchUp = thisCatchUp;
    update({ gapAfter: getState().gapAfter ?? getState().history.at(-1)?.id ?? '' });
    for (let failures = 0; isOpen && thisCatchUp === latestCatchUp; failures++) {
      try {
        const { messages } = await channel.watch({ messages: { limit } });
        if (thisCatchUp !== latestCatchUp) return;
        const history = withLatestPage(getState().history, messages.map(convert));
        show(history, {
          gapAfter: undefined,
          earlier: messages.length < limit ? 'none' : 'some',
        });
        if (!isOpen && history.every(wasSeen)) markRead();
        return;
      } catch (error) {
        if ((error as { code?: number }).code === FORBIDDEN) {
          // The company was taken out while the connection was away: everybody hears of it now.
          const type = 'notification.removed_from_channel';
          return client.dispatchEvent({ type, cid: channel.cid });
        }
        captureException(error);
        await new Promise(resolve => setTimeout(resolve, growingPause(failures)));
      }
    }
  }

  async function loadEarlier() {
    const { history, earlier } = getState();
    const oldestId = history[0]?.id;
    if (!oldestId || earlier === 'none' || earlier === 'loading') return;
    update({ earlier: 'loading' });
    try {
      const { messages } = await channel.query({
        messages: { limit: PAGE_SIZE, id_lt: oldestId },
      });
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
    if (type === 'connection.recovered') catchUp();
    if (cid !== channel.cid) return;
    // A company that doesn't get the channel's own events hears of a new message this way.
    if (type === 'notification.message_new') return void catchUp();
    if (!message) return update(readChannel());
    if (message.parent_id && !message.show_in_channel) return;
    if (type === 'message.new') add(message);
    else if (hard_delete) show(getState().history.filter(({ id }) => id !== message.id));
    else change(message);
  }

  function start() {
    isOpen = true;
    catchUp(PAGE_SIZE);
    // On the client, because a channel's own listeners don't hear of a recovery.
    const { unsubscribe } = client.on(follow);
    return () => {
      isOpen = false;
      unsubscribe();
    };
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

  async function post(unsent: ChatMessage) {
    const { id, text, pictures, quoted } = unsent;
    const attachments = await Promise.all(pictures.map(upload));
    const { message } = await channel
      .sendMessage({ id, text, attachments, quoted_message_id: quoted?.id })
      .catch(error => {
        if (!isDuplicate(error)) throw error;
        return hasNewText(unsent)
          ? client.partialUpdateMessage(id, { set: { text } })
          : client.getMessage(id);
      });
    // The service's moderation refuses with a message of its own.
    if (message.type === 'error') throw new Error('The chat service refused the message');
    add(message);
    dropUnsent(id);
  }

  /** Every attempt has the same id, so the homeowner never gets a message twice. */
  async function deliver(message: ChatMessage) {
    const mark = (delivery: ChatMessage['delivery']) => (unsent: ChatMessage[]) =>
      unsent.map(other => (other.id === message.id ? { ...message, delivery } : other));

    changeOutbox(channel.cid, unsent =>
      mark('sending')(unsent.some(({ id }) => id === message.id) ? unsent : [...unsent, message]),
    );
    try {
      await enqueue(() => post(message));
    } catch (error) {
      captureException(error);
      changeOutbox(channel.cid, mark('failed'));
    }
  }

  function send(draft: Draft) {
    const now = Date.now();
    deliver({
      ...draft,
      id: randomUUID(),
      files: [],
      isOwn: true,
      delivery: 'sending',
      createdAt: now,
      updatedAt: now,
    });
  }

  return {
    getState,
    subscribe,
    start,
    loadEarlier,
    markRead,
    send,
    retry: deliver,

    async edit(message: ChatMessage, text: string) {
      if (message.delivery === 'failed') {
        return void deliver({ ...message, text, updatedAt: Date.now() });
      }
      const known = getState().history.find(({ id }) => id === message.id);
      if (known?.isDeleted) throw new Error('The message has been deleted meanwhile');
      const answer = await client
        .partialUpdateMessage(message.id, { set: { text } })
        .catch(async error => {
          // The message may have arrived, and only the answer got lost.
          const stored = await client.getMessage(message.id);
          if (stored.message.text !== text) throw error;
          return stored;
        });
      change(answer.message);
    },

    async remove({ id }: ChatMessage) {
      // A message that seems unsent may have arrived: only the service knows.
      const answer = await client.deleteMessage(id).catch(error => {
        if (error.code !== MISSING) throw error;
      });
      if (answer) change(answer.message);
      dropUnsent(id);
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
  };
}
