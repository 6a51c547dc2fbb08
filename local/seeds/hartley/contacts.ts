import type { Local } from '../../local';
import { dateAgo } from './dateAgo';
import { putter } from './putter';

/** Calls and texts that reached the firm through its number on the directory. */
export function plantContacts(local: Local) {
  const put = putter(local);
  for (let index = 0; index < 14; index += 1) {
    const isCall = index % 3 !== 2;
    put(`secureContacts/contact-${index + 1}`, {
      secureContactType: isCall ? 0 : 1,
      fromPhoneNumber: `07700900${200 + index * 7}`,
      contactTime: dateAgo(index * 1.7 + 0.1),
      wasSuccessfulCall: isCall && index % 4 !== 3,
      durationSeconds: isCall && index % 4 !== 3 ? 47 + index * 61 : 0,
    });
  }
}
