/*
 * Watches a chat channel for the first member who isn't the client's own user and keeps that
 * member's presence in React state. The answer to the watch request fills it first, later presence
 * events replace it, and a recovered connection asks again. Another client or channel empties it
 * and starts over.
 */
import { useEffect, useState } from 'react';
import type { UserResponse } from 'stream-chat';
import type { ChatChannel } from './channels';
import { useStreamManager } from './useStreamManager';

interface Presence {
  isOnline?: boolean;
  lastActive?: number;
}

/** Whether the homeowner is in the chat, or when they last were. Empty until the service has said. */
export function usePresence(channel: ChatChannel): Presence {
  const { client } = useStreamManager();
  const [presence, setPresence] = useState<Presence>({});

  useEffect(() => {
    if (!client) return;
    let isCurrent = true;
    const show = (user?: UserResponse) => {
      // Answers that arrive after the cleanup end here, as does news of the client's own user.
      if (!isCurrent || !user || user.id === client.userID) return;
      // Without a date this stays undefined; `Date.parse` would make NaN of it.
      const lastActive = user.last_active ? Date.parse(user.last_active) : undefined;
      setPresence({ isOnline: user.online, lastActive });
    };
    const watch = () =>
      channel.watch({ presence: true, messages: { limit: 1 } }).then(
        ({ members }) => show(members.find(({ user }) => user?.id !== client.userID)?.user),
        () => {},
      );

    watch();
    const { unsubscribe } = client.on(({ type, user }) => {
      // The client's own recovery asks for no presence.
      if (type === 'connection.recovered') watch();
      if (type === 'user.presence.changed' && user && user.id in channel.state.members) show(user);
    });
    return () => {
      isCurrent = false;
      unsubscribe();
      setPresence({});
    };
  }, [client, channel]);

  return presence;
}
