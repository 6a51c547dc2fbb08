import type { WebSocket } from 'ws';

export type Data = Record<string, unknown>;

export interface User extends Data {
  id: string;
  online: boolean;
}

export interface Message extends Data {
  id: string;
  text: string;
  type: 'regular' | 'deleted';
  user: User;
  created_at: string;
  pinned: boolean;
}

export interface Membership {
  lastRead: string;
  lastReadId?: string;
  unread: number;
  isBanned?: boolean;
}

export interface Channel {
  cid: string;
  type: string;
  id: string;
  /** Its own fields, such as `correlationId`. */
  data: Data;
  members: Map<string, Membership>;
  messages: Message[];
  created_at: string;
  updated_at: string;
}

export interface Connection {
  id: string;
  userId: string;
  socket: WebSocket;
  /** By channel, whether the client also wants to know who is online. */
  watching: Map<string, boolean>;
}

/** Without these the client quietly leaves out reading, typing and the rest. */
export const CAPABILITIES = [
  'send-message',
  'read-events',
  'send-typing-events',
  'quote-message',
  'upload-file',
  'flag-message',
  'pin-message',
  'update-own-message',
  'delete-own-message',
  'ban-channel-members',
];

export const CHANNEL_CONFIG = {
  name: 'messaging',
  typing_events: true,
  read_events: true,
  connect_events: true,
  quotes: true,
  uploads: true,
  delivery_events: false,
  reactions: false,
  replies: false,
  polls: false,
  reminders: false,
  commands: [],
};
