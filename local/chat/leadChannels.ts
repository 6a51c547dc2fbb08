import type { Fields } from '../firestore/store';
import type { Chat } from './chat';

const GREETING = 'Hello, thank you for getting back to me. When could you come and have a look?';

/** Also those that the company has left. */
export const leadChannelsOf = (chat: Chat, companyId: string) =>
  chat.allChannels().filter(({ id }) => id.startsWith('lead-') && id.endsWith(`-${companyId}`));

/** The lead's channel and its homeowner. A company that has left stays out. */
export function openLeadChannel(chat: Chat, companyId: string, lead: Fields) {
  const { jobId, correlationId, consumerName } = lead;
  const id = `lead-${jobId}-${companyId}`;
  const homeowner = `homeowner-${jobId}-${companyId}`;
  chat.putUser({ id: homeowner, name: consumerName, type: 'CONSUMER' });
  const channel = chat.hasChannel('messaging', id)
    ? chat.channelFor(homeowner, 'messaging', id)
    : chat.createChannel({ id, correlationId, members: [companyId, homeowner] });
  return { channel, homeowner };
}

/** A homeowner who hasn't written yet does so once the company has accepted. */
export function greetOnAcceptance(chat: Chat, companyId: string, lead: Fields) {
  const { channel, homeowner } = openLeadChannel(chat, companyId, lead);
  if (channel.messages.length > 0) return;
  chat.addMessage(channel, homeowner, { text: GREETING });
  chat.setOnline(homeowner, false);
}
