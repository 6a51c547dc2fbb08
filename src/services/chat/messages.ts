import type { LocalMessage, MessageResponse } from 'stream-chat';

export interface ChatPicture {
  uri: string;
  /** Known only for a picture that is still on the device. */
  fileName?: string | null;
  mimeType?: string;
}

export interface ChatMessage {
  id: string;
  text: string;
  pictures: ChatPicture[];
  files: { name: string; url: string }[];
  quoted?: ChatMessage;
  authorId?: string;
  isOwn: boolean;
  delivery: 'sending' | 'failed' | 'sent';
  createdAt: number;
  updatedAt: number;
  isPinned?: boolean;
  isEdited?: boolean;
  isDeleted?: boolean;
}

export type ServiceMessage = MessageResponse | LocalMessage;

const toTime = (date?: string | Date) => (date ? new Date(date).getTime() : 0);

/** Homeowners write these addresses: none may name a file of the device or another app. */
const isWebAddress = (url?: string): url is string => /^https?:\/\//i.test(url ?? '');

export function toChatMessage(message: ServiceMessage, ownId?: string): ChatMessage {
  const isDeleted = message.type === 'deleted';
  // The service adds previews of links by itself; the link is in the text already.
  const attachments = isDeleted ? [] : (message.attachments ?? []).filter(a => !a.og_scrape_url);
  const quoted = isDeleted ? undefined : message.quoted_message;
  return {
    id: message.id,
    text: isDeleted ? '' : (message.text ?? ''),
    pictures: attachments.flatMap(({ image_url, thumb_url, asset_url }) => {
      const uri = image_url ?? (asset_url ? undefined : thumb_url);
      return isWebAddress(uri) ? { uri } : [];
    }),
    files: attachments.flatMap(({ image_url, asset_url: url, title }) =>
      !image_url && isWebAddress(url) ? { name: title ?? url, url } : [],
    ),
    quoted: quoted ? toChatMessage(quoted as ServiceMessage, ownId) : undefined,
    authorId: message.user?.id,
    isOwn: message.user?.id === ownId,
    delivery: 'sent',
    createdAt: toTime(message.created_at),
    updatedAt: toTime(message.updated_at),
    isPinned: message.pinned && !isDeleted,
    isEdited: Boolean(message.message_text_updated_at),
    isDeleted,
  };
}

/** Each message once, in its latest version, oldest first. An unchanged one keeps its object. */
export function mergeMessages(known: ChatMessage[], arrived: ChatMessage[]): ChatMessage[] {
  const byId = new Map(known.map(message => [message.id, message]));
  for (const message of arrived) {
    const before = byId.get(message.id);
    if (!before || message.updatedAt > before.updatedAt) byId.set(message.id, message);
  }
  return [...byId.values()].sort((a, b) => a.createdAt - b.createdAt);
}

/** Changes a message where it is shown, also as a quote. One that isn't shown stays out. */
export const withChange = (known: ChatMessage[], changed: ChatMessage): ChatMessage[] =>
  known.map(message => {
    if (message.quoted?.id === changed.id) return { ...message, quoted: changed };
    return message.id === changed.id && changed.updatedAt >= message.updatedAt ? changed : message;
  });

/**
 * Starts again from the service's latest page. Older messages go, since some may be missing between
 * them and the page; those that came while it was on its way stay.
 */
export function withLatestPage(known: ChatMessage[], page: ChatMessage[]): ChatMessage[] {
  const ids = new Set(page.map(({ id }) => id));
  const end = page.at(-1)?.createdAt ?? 0;
  return mergeMessages(
    known.filter(({ id, createdAt }) => ids.has(id) || createdAt > end),
    page,
  );
}
