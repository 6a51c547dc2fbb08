import type { Channel, Event } from 'stream-chat';

/** The client changes a channel in place: draw what the hooks of this folder say about it. */
export type ChatChannel = Channel;

const GONE = [
  'notification.removed_from_channel',
  'notification.channel_deleted',
  'channel.deleted',
];

/** After such an event every call on the channel throws. */
export const isChannelGone = ({ type }: Event) => GONE.includes(type);

/** The homeowner's name. */
export function getChannelName({ state }: ChatChannel) {
  const homeowner = Object.values(state.members).find(
    ({ user }) => user?.type === 'CONSUMER' && user.name,
  );
  return homeowner?.user?.name?.replace(/\s+/g, ' ') ?? 'No name available';
}

export async function leaveChannel(channel: ChatChannel) {
  // An earlier attempt, which seemed to fail, may have arrived after all.
  if (channel.disconnected) return;
  await channel.removeMembers([channel.getClient().userID!]).catch(error => {
    if (!channel.disconnected) throw error;
  });
}
