/*
 * Lets the caller act as the homeowner of a stored lead: one route says something in the lead's
 * chat, the other lists a company's lead chats with their messages. `say` reads the lead from the
 * store, opens its channel and adds the message through `chat`, so connected members hear of it
 * like any other message.
 */
import { randomUUID } from 'node:crypto';
import { PROJECTS } from '../addresses';
import { HttpError, type LocalRequest, type Route } from '../http';
import type { Local } from '../local';
import { leadChannelsOf, openLeadChannel } from './leadChannels';

interface Speech {
  companyId: number | string;
  jobId: string;
  text: string;
  imageUrl: string;
  online: boolean;
}

/** The calls with which the control desk plays the homeowner. */
export function homeownerRoutes({ chat, store }: Local): Route[] {
  async function say(request: LocalRequest) {
    const { companyId, jobId, text, imageUrl, online = false } = await request.json<Speech>();
    // An empty `text` is accepted, which allows a message that is only a picture.
    if (!companyId || !jobId || typeof text !== 'string') {
      throw new HttpError(400, 'Give a "companyId", a "jobId" and a "text"');
    }
    const path = `companies/${companyId}/leads/${jobId}`;
    const lead = store.read(PROJECTS.main, path);
    if (!lead) throw new HttpError(404, `There is no lead ${path}`);
    const correlationId = lead.correlationId ?? randomUUID();

    const opened = openLeadChannel(chat, String(companyId), { ...lead, jobId, correlationId });
    const attachments = imageUrl ? [{ type: 'image', image_url: imageUrl }] : [];
    chat.addMessage(opened.channel, opened.homeowner, { text, attachments });
    chat.setOnline(opened.homeowner, online);
    // Stored only once the message is in, and merged so that the lead keeps its other fields;
    // later calls then find the same id.
    if (!lead.correlationId) store.write(PROJECTS.main, path, { correlationId }, { merge: true });
    return { id: opened.channel.id, correlationId };
  }

  function list({ url }: LocalRequest) {
    const companyId = url.searchParams.get('companyId');
    if (!companyId) throw new HttpError(400, '"companyId" is missing');
    return leadChannelsOf(chat, companyId).map(({ id, members, messages }) => ({
      id,
      members: [...members.keys()],
      messages: messages.map(({ text, user }) => ({ text, userId: user.id })),
    }));
  }

  return [
    ['POST', '/chat', say],
    ['GET', '/chat', list],
  ];
}
