import type { Local } from '../../local';
import { buildDashboard } from '../../trades/dashboard';
import { plantAccreditations } from './accreditations';
import { plantAlbums } from './albums';
import { plantChats } from './chats';
import { plantCompany } from './company';
import { plantContacts } from './contacts';
import { plantLeads } from './leads';
import { HARTLEY_ID, putter } from './putter';
import { plantQuotes } from './quotes';
import { plantReviews } from './reviews';

/** Sam Hartley runs a plumbing and heating firm in Bristol and has been a member for years. */
export function plantHartley(local: Local) {
  plantCompany(local);
  plantAlbums(local);
  plantLeads(local);
  plantChats(local);
  plantQuotes(local);
  plantReviews(local);
  plantAccreditations(local);
  plantContacts(local);
  putter(local)(`dashboard/${HARTLEY_ID}`, buildDashboard(local.store, HARTLEY_ID));
}
