import { useEffect, useMemo, useSyncExternalStore } from 'react';
import type { Event, StreamChat } from 'stream-chat';
import { createObservableState } from '@/services/observableState';
import { captureException } from '@/services/telemetry';
import { type ChatChannel, getChannelName, isChannelGone } from './channels';
import { growingPause } from './growingPause';
import { type ChatMessage, toChatMessage } from './messages';

const PAGE_SIZE = 20;

/** Events that bring a channel to the top, also a channel that no page has brought yet. */
const ARRIVALS = ['message.new', 'notification.message_new', 'notification.added_to_channel'];

/** A channel as it was at one moment. */
export interface ChannelSummary {
  channel: ChatChannel;
  name: string;
  latestMessage?: ChatMessage;
  unreadCount: number;
}

interface ListState {
  /** The latest message first. Absent until the first page has come. */
  channels?: ChannelSummary[];
  more: 'some' | 'none' | 'loading' | 'failed';
}

const timeOf = ({ channel, latestMessage }: ChannelSummary) =>
  latestMessage?.createdAt ?? Date.parse(channel.data?.created_at ?? '');

function createChannelList(client: StreamChat) {
  const { getState, subscribe, update } = createObservableState<ListState>({ more: 'loading' });
  const summaries = new Map<string, ChannelSummary>();
  const sorted = () => [...summaries.values()].sort((a, b) => timeOf(b) - timeOf(a));
  let latestRequest = 0;
  let latestOffset = 0;
  let failures = 0;
  let nextTry: ReturnType<typeof setTimeout> | undefined;

  function summarise(channel: ChatChannel) {
    const message = channel.lastMessage();
    summaries.set(channel.cid, {
      channel,
      name: getChannelName(channel),
      latestMessage: message && toChatMessage(message, client.userID),
      unreadCount: channel.countUnread(),
    });
  }

  function showChange() {
    if (getState().channels) update({ channels: sorted() });
  }

  /** The first page takes the place of all that was known. */
  async function loadPage(offset: number) {
    const request = ++latestRequest;
    latestOffset = offset;
    clearTimeout(nextTry);
    const outdated = offset === 0 ? [...summaries.keys()] : [];
    update({ more: 'loading' });
    try {
      const filter = { members: { $in: [client.userID!] } };
      const page = await client.queryChannels(filter, [], { offset, limit: PAGE_SIZE });
      if (request !== latestRequest) return;
      failures = 0;
      for (const cid of outdated) summaries.delete(cid);
      page.forEach(summarise);
      update({ channels: sorted(), more: page.length < PAGE_SIZE ? 'none' : 'some' });
    } catch (error) {
      captureException(error);
      if (request !== latestRequest) return;
      update({ more: 'failed' });
      // Rows that are out of date look like any others, and the failure lies below them.
      const isOutOfDate = offset === 0 && getState().channels;
      if (isOutOfDate) nextTry = setTimeout(() => loadPage(0), growingPause(failures++));
    }
  }

  async function bringIn({ channel_type = '', channel_id }: Event) {
    const channel = client.channel(channel_type, channel_id);
    await channel.watch({ messages: { limit: 25 } });
    summarise(channel);
    showChange();
  }

  function follow(event: Event) {
    const { type, cid = '' } = event;
    const known = summaries.get(cid);
    if (type === 'connection.recovered') {
      loadPage(0);
    } else if (ARRIVALS.includes(type) && !(known && type === 'message.new')) {
      bringIn(event).catch(error => {
        captureException(error);
        loadPage(0);
      });
    } else if (known) {
      if (isChannelGone(event)) summaries.delete(cid);
      else summarise(known.channel);
      showChange();
    }
  }

  function start() {
    loadPage(0);
    const { unsubscribe } = client.on(follow);
    return () => {
      latestRequest++;
      clearTimeout(nextTry);
      unsubscribe();
    };
  }

  /** Also tries a failed page again. */
  function loadMore() {
    const { channels = [], more } = getState();
    // The first page may have failed under rows that are out of date: it is asked for again.
    if (more === 'failed' && latestOffset === 0) loadPage(0);
    else if (more === 'some' || more === 'failed') loadPage(channels.length);
  }

  return { getState, subscribe, start, loadMore };
}

/** The channels of the connected company, live, a page at a time. */
export function useChannelList(client: StreamChat) {
  const list = useMemo(() => createChannelList(client), [client]);
  useEffect(() => list.start(), [list]);
  return { ...useSyncExternalStore(list.subscribe, list.getState), loadMore: list.loadMore };
}
