/*
 * Plants a chat for six of the firm's leads, with messages timed from the moment each lead was
 * offered. CONVERSATIONS holds the lines under the homeowner's name; plantChats finds the lead by
 * that name, tags it, opens its channel, adds the lines in order and then marks who has read them.
 * It has to run after plantLeads, which writes the same leads with an empty tag list.
 */
import { addMinutes } from 'date-fns';
import { openLeadChannel } from '../../chat/leadChannels';
import type { Local } from '../../local';
import { leadOfCustomer } from './leads';
import { HARTLEY_ID, putter } from './putter';

/**
 * Minutes count from the offer and not from the line before, so DAY + 60 is 25 hours after the
 * lead was offered.
 */
type Line = [minutesAfterOffer: number, speaker: 'homeowner' | 'sam', text: string];

interface Conversation {
  lines: Line[];
  /** The homeowner's last lines still wait for Sam. */
  isUnread?: boolean;
  isOnline?: boolean;
}

const DAY = 24 * 60;

/**
 * Each key must equal the consumerName of a lead, letter for letter; otherwise plantChats fails
 * when it reads the jobId. The firm's first line in a chat comes at 97 minutes or later, because
 * leadOf dates its answer to the lead at 95.
 */
const CONVERSATIONS: Record<string, Conversation> = {
  'Grace Okonkwo': {
    isUnread: true,
    isOnline: true,
    lines: [
      [2, 'homeowner', 'Hello, I have just sent you a request about a leak under our bath.'],
      [
        41,
        'homeowner',
        'The stain on the kitchen ceiling is getting bigger. Could you come today?',
      ],
    ],
  },
  'Oliver and Beth Marsh': {
    isUnread: true,
    lines: [
      [100, 'sam', 'Hello both, thanks for getting in touch. Is the toilet on an outside wall?'],
      [135, 'homeowner', 'It is, the soil pipe runs down right behind it.'],
      [
        150,
        'sam',
        'Good, that keeps it simple. Before I visit, could you note:\n\n- the ceiling height\n- which way the door opens\n- where the boiler is',
      ],
      [
        DAY + 60,
        'homeowner',
        '2.4 m, inwards, and in the kitchen below. We like this layout: https://bathrooms.example/walk-in-showers',
      ],
    ],
  },
  'Sunita Rao': {
    lines: [
      [97, 'sam', 'Hello Sunita, sorry to hear that. Is your gas hob still working?'],
      [
        101,
        'homeowner',
        'Yes, the hob is fine. I pressed reset twice, it clicks and then shows F28 again.',
      ],
      [
        106,
        'sam',
        'Then it is probably the ignition. **Please don’t reset it again.** I can be with you on Thursday at 8am.',
      ],
      [110, 'homeowner', 'Thursday is good. You can park in the lane behind the house.'],
      [112, 'sam', 'Booked. I will bring the part with me.'],
    ],
  },
  'Peter Lyle': {
    lines: [
      [120, 'sam', 'Hello Peter, does the push plate come off, or is the cistern tiled in?'],
      [
        190,
        'homeowner',
        'It comes off. I can see a blue valve inside with water trickling past it.',
      ],
      [
        205,
        'sam',
        'That is the flush seal. About an hour’s work, £85 with the part. Would one afternoon next week suit?',
      ],
    ],
  },
  'Amelia Cross': {
    lines: [
      [
        110,
        'sam',
        'Hello Amelia, our lead time is about three weeks. Has the screed gone down yet?',
      ],
      [160, 'homeowner', 'Not yet, only the slab. Rob is holding off until the pipes are in.'],
      [
        2 * DAY,
        'sam',
        'I have sent the quote: **£3,480 + VAT**, with the manifold and the link to your heat pump.',
      ],
      [2 * DAY + 75, 'homeowner', 'Thank you. I will go through it with Rob and let you know.'],
    ],
  },
  'Janet Mbeki': {
    lines: [
      [
        100,
        'sam',
        'Hello Janet, nice to hear from you again. Shall we say 9am, the day after tomorrow?',
      ],
      [130, 'homeowner', 'Lovely, the kettle will be on.'],
      [
        2 * DAY + 180,
        'sam',
        'All done. I topped up the expansion vessel, and the pressure should now stay near 1.5 bar.',
      ],
      [2 * DAY + 220, 'homeowner', 'Thank you Sam, see you next year!'],
    ],
  },
};

export function plantChats(local: Local) {
  const { chat } = local;
  const sam = String(HARTLEY_ID);
  for (const [name, { lines, isUnread, isOnline = false }] of Object.entries(CONVERSATIONS)) {
    const lead = leadOfCustomer(name);
    // Writes the lead again, now with its tag. The spread makes a copy, so the shared entry in
    // HARTLEY_LEADS keeps its empty list.
    putter(local)(`leads/${lead.jobId}`, { ...lead, tags: ['chat'] });
    const { channel, homeowner } = openLeadChannel(chat, sam, lead);
    for (const [minutes, speaker, text] of lines) {
      const created_at = addMinutes(lead.dateOffered as Date, minutes).toISOString();
      chat.addMessage(channel, speaker === 'sam' ? sam : homeowner, { text, created_at });
      // Runs for the firm's lines as well, so the last call carries the time of the last message,
      // whoever wrote it.
      chat.setOnline(homeowner, isOnline, created_at);
    }
    // The marks come after the loop so that they follow the last message. The homeowner is marked
    // as up to date in each chat, the firm only where the conversation is not meant to look
    // unread.
    chat.markRead(channel, homeowner);
    if (!isUnread) chat.markRead(channel, sam);
  }
}
