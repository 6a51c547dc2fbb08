/*
 * Keeps users, channels and connections in memory and tells the connections concerned of changes
 * by JSON events. The rights of a user are checked in `channelFor`, `messageFor` and `ownMessage`,
 * whose results can then be passed to the methods that make a change. Those change the stored
 * objects in place and then send: `toWatchers` reaches the connections that watch a channel,
 * `toUser` a user's own connections, watching or not. A connection has to be registered by
 * `connect` before it can watch a channel.
 */
import { randomUUID } from 'node:crypto';
import type { WebSocket } from 'ws';
import { ChatError } from './errors';
import {
  CAPABILITIES,
  CHANNEL_CONFIG,
  type Channel,
  type Connection,
  type Data,
  type Message,
  type User,
} from './records';

const DEFAULT_MESSAGES = 25;

let lastTime = 0;
/** Strictly rising, so that two messages never share their time. */
function now() {
  // Within one millisecond, or after the clock is set back, the time goes on from the last one:
  // three calls at 1000 give 1000, 1001 and 1002.
  lastTime = Math.max(Date.now(), lastTime + 1);
  return new Date(lastTime).toISOString();
}

const place = ({ cid, type, id }: Channel) => ({ cid, channel_type: type, channel_id: id });

interface MessageRange {
  limit?: number;
  id_lt?: string;
}

/** The hosted chat service, in memory: who talks to whom, and what their apps are told. */
export class Chat {
  private readonly users = new Map<string, User>();
  private readonly channels = new Map<string, Channel>();
  /**
   * One user can have several. Each connection's `watching` maps a channel's cid to whether it
   * wants presence events as well, so a key with the value false still means that the channel is
   * watched.
   */
  private readonly connections = new Map<string, Connection>();

  // Users and connections

  putUser({ id, ...fields }: Data & { id: string }): User {
    const user = this.users.get(id) ?? { id, role: 'user', online: false, created_at: now() };
    // The stored object is changed, not replaced, so messages that refer to their author show the
    // new fields too.
    this.users.set(id, Object.assign(user, fields, { updated_at: now() }));
    return user;
  }

  connect(userId: string, socket: WebSocket, details: Data): Connection {
    const connection = { id: randomUUID(), userId, socket, watching: new Map() };
    // Counted before the new connection is registered: afterwards it would be found itself, and
    // the user would not be set online.
    const isFirst = this.connectionsOf(userId).length === 0;
    this.putUser({ ...details, id: userId });
    this.connections.set(connection.id, connection);
    if (isFirst) this.setOnline(userId, true);
    // Built after `setOnline`, so that it shows the user as online.
    const me = {
      ...this.users.get(userId),
      ...this.unread(userId),
      unread_threads: 0,
      devices: [],
      mutes: [],
      channel_mutes: [],
      blocked_user_ids: [],
    };
    this.sendHealth(connection, { me });
    return connection;
  }

  disconnect({ id, userId }: Connection) {
    this.connections.delete(id);
    // The connection is already removed here, so an empty list means that it was the user's last;
    // a second open one keeps the user online.
    if (this.connectionsOf(userId).length === 0) this.setOnline(userId, false);
  }

  sendHealth(connection: Connection, fields: Data = {}) {
    this.send(connection, {
      type: 'health.check',
      cid: '*',
      connection_id: connection.id,
      ...fields,
    });
  }

  private connectionsOf(userId: string) {
    return [...this.connections.values()].filter(c => c.userId === userId);
  }

  setOnline(userId: string, online: boolean, at = now()) {
    const user = this.putUser({ id: userId, online, last_active: at });
    for (const channel of this.channels.values()) {
      if (!channel.members.has(userId)) continue;
      for (const connection of this.connections.values()) {
        // The value counts here, not the key alone, as a channel watched without presence holds
        // false. A connection that watches several of the user's channels with presence gets one
        // event for each.
        if (connection.watching.get(channel.cid)) {
          this.send(connection, { type: 'user.presence.changed', ...place(channel), user });
        }
      }
    }
  }

  private unread(userId: string) {
    // Channels without this user count 0. Counts of 3, 0 and 2 give a total of 5 in 2 unread
    // channels.
    const counts = [...this.channels.values()].map(c => c.members.get(userId)?.unread ?? 0);
    const total = counts.reduce((sum, count) => sum + count, 0);
    return {
      total_unread_count: total,
      unread_count: total,
      unread_channels: counts.filter(Boolean).length,
    };
  }

  // Events

  private send(connection: Connection, event: Data) {
    // An event's own `created_at` wins over the time set here, because it is spread later.
    connection.socket.send(JSON.stringify({ created_at: now(), ...event }));
  }

  toWatchers(channel: Channel, event: Data) {
    for (const connection of this.connections.values()) {
      if (connection.watching.has(channel.cid)) {
        this.send(connection, { ...place(channel), ...event });
      }
    }
  }

  private toUser(userId: string, channel: Channel, event: Data) {
    for (const connection of this.connectionsOf(userId)) {
      const record = this.channelRecord(channel, userId);
      this.send(connection, { ...place(channel), channel: record, ...event });
    }
  }

  // Channels

  createChannel({
    type = 'messaging',
    id = randomUUID(),
    members = [],
    ...data
  }: Data & { type?: string; id?: string; members?: (string | { user_id: string })[] }): Channel {
    const at = now();
    const channel: Channel = {
      cid: `${type}:${id}`,
      type,
      id,
      data,
      members: new Map(),
      messages: [],
      created_at: at,
      updated_at: at,
    };
    this.channels.set(channel.cid, channel);
    for (const member of members) {
      this.addMember(channel, typeof member === 'string' ? member : member.user_id);
    }
    return channel;
  }

  hasChannel(type: string, id: string) {
    return this.channels.has(`${type}:${id}`);
  }

  channelFor(userId: string, type = '', id = ''): Channel {
    const channel = this.channels.get(`${type}:${id}`);
    if (!channel) throw new ChatError('missing', 'Channel not found');
    if (!channel.members.has(userId)) {
      throw new ChatError('forbidden', 'Not a member of this channel');
    }
    return channel;
  }

  allChannels() {
    return [...this.channels.values()];
  }

  channelsOf(userId: string) {
    return this.allChannels().filter(channel => channel.members.has(userId));
  }

  addMember(channel: Channel, userId: string) {
    // Adding a member again changes nothing: the unread count stays and no event goes out.
    if (channel.members.has(userId)) return;
    if (!this.users.has(userId)) this.putUser({ id: userId });
    channel.members.set(userId, { lastRead: now(), unread: 0 });
    const member = this.memberRecord(channel, userId);
    this.toWatchers(channel, { type: 'member.added', user: member.user, member });
    this.toUser(userId, channel, { type: 'notification.added_to_channel', member });
  }

  removeMember(channel: Channel, userId: string) {
    if (!channel.members.has(userId)) return;
    // Taken before the deletion, as the ban is read from the member's entry.
    const member = this.memberRecord(channel, userId);
    channel.members.delete(userId);
    const event = { user: member.user, member };
    this.toWatchers(channel, { type: 'member.removed', ...event });
    this.toUser(userId, channel, { type: 'notification.removed_from_channel', ...event });
    // Comes after the events, so that the user's connections that watch the channel still get
    // `member.removed`. Without it they would go on receiving the channel's events.
    for (const connection of this.connectionsOf(userId)) connection.watching.delete(channel.cid);
  }

  watch(channel: Channel, connectionId: string | null, withPresence: boolean) {
    const connection = this.connections.get(connectionId ?? '');
    if (!connection) throw new ChatError('connection', 'Connection id not found');
    // Watching again without presence doesn't take presence away; it stays until the watch itself
    // ends.
    const hadPresence = connection.watching.get(channel.cid) === true;
    connection.watching.set(channel.cid, withPresence || hadPresence);
  }

  stopWatching(channel: Channel, connectionId: string | null) {
    this.connections.get(connectionId ?? '')?.watching.delete(channel.cid);
  }

  lastMessageAt({ messages }: Channel) {
    return messages.findLast(message => message.type !== 'deleted')?.created_at;
  }

  /**
   * `data` is spread first, so that custom fields can't override the channel's own. Without a
   * `userId` the list of capabilities is empty.
   */
  channelRecord(channel: Channel, userId?: string): Data {
    const { id, type, cid, data, members, created_at, updated_at } = channel;
    return {
      ...data,
      id,
      type,
      cid,
      created_at,
      updated_at,
      last_message_at: this.lastMessageAt(channel),
      member_count: members.size,
      disabled: false,
      frozen: false,
      config: { ...CHANNEL_CONFIG, created_at, updated_at },
      own_capabilities: userId && members.has(userId) ? CAPABILITIES : [],
    };
  }

  private memberRecord({ members, created_at, updated_at }: Channel, userId: string) {
    return {
      user_id: userId,
      user: this.users.get(userId),
      role: 'member',
      channel_role: 'channel_member',
      banned: members.get(userId)?.isBanned ?? false,
      created_at,
      updated_at,
    };
  }

  channelState(channel: Channel, userId: string, range: MessageRange = {}) {
    const { members, messages } = channel;
    const { limit = DEFAULT_MESSAGES, id_lt } = range;
    // The message `id_lt` is itself left out. Of 40 messages, the default gives the indexes 15 to
    // 39, and `id_lt` at index 15 then gives 0 to 14. An unknown id has the index -1, which the
    // lower limit of 0 turns into an empty page instead of a count from the end.
    const end = id_lt ? messages.findIndex(m => m.id === id_lt) : messages.length;
    return {
      channel: this.channelRecord(channel, userId),
      members: [...members.keys()].map(id => this.memberRecord(channel, id)),
      membership: members.has(userId) ? this.memberRecord(channel, userId) : null,
      messages: messages.slice(Math.max(0, end - limit), Math.max(0, end)),
      pinned_messages: messages.filter(message => message.pinned),
      read: [...members].map(([id, member]) => ({
        user: this.users.get(id),
        last_read: member.lastRead,
        last_read_message_id: member.lastReadId,
        unread_messages: member.unread,
      })),
      watcher_count: [...this.connections.values()].filter(c => c.watching.has(channel.cid)).length,
    };
  }

  // Messages

  messageFor(userId: string, messageId: string): [Channel, Message] {
    // Only the user's own channels are searched, so a message elsewhere is reported as missing,
    // not as forbidden.
    for (const channel of this.channelsOf(userId)) {
      const message = channel.messages.find(({ id }) => id === messageId);
      if (message) return [channel, message];
    }
    throw new ChatError('missing', 'Message not found');
  }

  /** Only one's own messages can be changed or deleted. */
  ownMessage(userId: string, messageId: string): [Channel, Message] {
    const found = this.messageFor(userId, messageId);
    if (found[1].user.id !== userId) {
      throw new ChatError('forbidden', 'The message was written by somebody else');
    }
    return found;
  }

  addMessage(
    channel: Channel,
    userId: string,
    { id = randomUUID(), text = '', quoted_message_id, ...fields }: Partial<Message>,
  ): Message {
    if (channel.members.get(userId)?.isBanned) {
      throw new ChatError('forbidden', 'The user is banned from this channel');
    }
    // The caller may choose the id, so a message that is sent twice under the same one is refused
    // and not stored again.
    if (channel.messages.some(message => message.id === id)) {
      throw new ChatError('input', `A message with the id ${id} already exists`);
    }
    const at = now();
    const user = this.users.get(userId) ?? this.putUser({ id: userId });
    // What stands above `fields` is a default that the caller can replace; what stands below it is
    // set here whatever the caller passes.
    const message: Message = {
      attachments: [],
      mentioned_users: [],
      created_at: at,
      ...fields,
      id,
      text,
      cid: channel.cid,
      user,
      type: 'regular',
      updated_at: at,
      pinned: false,
      silent: false,
      shadowed: false,
      reply_count: 0,
      latest_reactions: [],
      own_reactions: [],
      reaction_counts: {},
      reaction_scores: {},
      ...(quoted_message_id
        ? {
            quoted_message_id,
            quoted_message: channel.messages.find(m => m.id === quoted_message_id),
          }
        : {}),
    };
    channel.messages.push(message);
    // The count goes up for each member, the author included, and `setRead` then puts the author's
    // back to 0. Both come before the events, which carry each reader's new totals.
    for (const member of channel.members.values()) member.unread += 1;
    this.setRead(channel, userId, at);
    for (const connection of this.connections.values()) {
      const reader = connection.userId;
      const event = { ...place(channel), message, user, created_at: at, ...this.unread(reader) };
      // A connection gets one of the two events at most: `message.new` if it watches the channel,
      // or else, for a member, a notification that brings the channel's record along.
      if (connection.watching.has(channel.cid)) {
        this.send(connection, { type: 'message.new', ...event });
      } else if (channel.members.has(reader)) {
        const record = this.channelRecord(channel, reader);
        this.send(connection, { type: 'notification.message_new', channel: record, ...event });
      }
    }
    return message;
  }

  changeMessage(channel: Channel, message: Message, fields: Data, type = 'message.updated') {
    // Changed in place, so a message that quotes this one shows the change too.
    Object.assign(message, fields, { updated_at: now() });
    this.toWatchers(channel, { type, message, user: message.user });
    return { message };
  }

  private setRead(channel: Channel, userId: string, at: string) {
    // Undefined for a channel without messages. For somebody who is no member nothing is stored,
    // yet the id is returned.
    const lastReadId = channel.messages.at(-1)?.id;
    const member = channel.members.get(userId);
    if (member) Object.assign(member, { lastRead: at, lastReadId, unread: 0 });
    return lastReadId;
  }

  markRead(channel: Channel, userId: string) {
    const at = now();
    const last_read_message_id = this.setRead(channel, userId, at);
    const event = { user: this.users.get(userId), last_read_message_id, created_at: at };
    this.toWatchers(channel, { type: 'message.read', ...event });
    // Sent after `setRead`, so the totals no longer count this channel. It reaches the user's
    // connections that don't watch the channel as well.
    this.toUser(userId, channel, {
      type: 'notification.mark_read',
      ...event,
      ...this.unread(userId),
    });
    return { ...place(channel), type: 'message.read', ...event };
  }

  typing(channel: Channel, userId: string, event: Data) {
    // Nothing is stored. The sender's own connections are told too if they watch the channel.
    const told = { ...event, user: this.users.get(userId), created_at: now() };
    this.toWatchers(channel, told);
    return told;
  }
}
