/*
 * Finds a user's channels in memory as a query asks: `channelsOf` gives those with the user as a
 * member, `passes` keeps the ones that meet each condition of the filter, and `compare` puts them
 * in order. Both read values through `fieldOf`, so a field means the same in filter and sort.
 */
import type { Chat } from './chat';
import { ChatError } from './errors';
import type { Channel, Data } from './records';

export interface Sort {
  field: string;
  direction: 1 | -1;
}

const NEWEST_FIRST: Sort[] = [{ field: 'last_updated', direction: -1 }];

const asList = (value: unknown) => (Array.isArray(value) ? value : [value]);

const OPERATORS: Record<string, (value: unknown, wanted: unknown) => boolean> = {
  $eq: (value, wanted) => asList(value).includes(wanted),
  $in: (value, wanted) => asList(value).some(entry => asList(wanted).includes(entry)),
};

/** The member's channels that pass the filter, in order. */
export function findChannels(
  chat: Chat,
  userId: string,
  filter: Data = {},
  sort: Sort[] = [],
): Channel[] {
  const fieldOf = (channel: Channel, field: string) => {
    if (field === 'members') return [...channel.members.keys()];
    if (field === 'last_updated') return chat.lastMessageAt(channel) ?? channel.created_at;
    return chat.channelRecord(channel)[field];
  };

  const passes = (channel: Channel) =>
    Object.entries(filter).every(([field, condition]) => {
      // A bare value is short for `$eq`: `{ type: 'messaging' }` is tested as `{ $eq: 'messaging'
      // }`.
      const tests =
        typeof condition === 'object' && condition !== null ? condition : { $eq: condition };
      return Object.entries(tests).every(([name, wanted]) => {
        const operator = OPERATORS[name];
        if (!operator) throw new ChatError('input', `Operator ${name} is not supported`);
        return operator(fieldOf(channel, field), wanted);
      });
    });

  const compare = (a: Channel, b: Channel) => {
    for (const { field, direction } of sort.length > 0 ? sort : NEWEST_FIRST) {
      // Values are compared as text, which puts ISO times in time order; a missing value counts as
      // '' and comes first when ascending.
      const [x, y] = [String(fieldOf(a, field) ?? ''), String(fieldOf(b, field) ?? '')];
      if (x !== y) return (x < y ? -1 : 1) * direction;
    }
    return 0;
  };

  return chat.channelsOf(userId).filter(passes).sort(compare);
}
