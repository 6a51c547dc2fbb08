/*
 * Creates a company and a member who can sign in to it. The company's ID is settled first, since
 * the account, the default email address and three documents depend on it. The account is
 * registered next, and then the legacy record, the company document and the profile are written
 * under the same ID. The caller's values are merged over the defaults.
 */
import { randomUUID } from 'node:crypto';
import type { Account } from './accounts';
import { PROJECTS } from './addresses';
import { merged, withDates } from './documents';
import type { Fields } from './firestore/store';
import type { Local } from './local';

const FIRST_COMPANY = 300_001;

export interface NewMember {
  /** 0 unless given: an active member. */
  vettingCode?: number;
  /** Merged over the legacy company record, company/{id}. */
  company?: Fields;
  /** Merged over the company document, companies/{id}. */
  companyV2?: Fields;
  /** Merged over the claims of the identity and Firebase tokens; null leaves one out. */
  claims?: Record<string, unknown>;
}

/**
 * Takes the lowest free number: if 300001 and 300002 have a legacy record, the answer is 300003.
 * Nothing is reserved here; the ID counts as taken once createMember has written that record,
 * which it does without awaiting anything in between.
 */
function freshCompanyId({ store }: Local) {
  let id = FIRST_COMPANY;
  while (store.read(PROJECTS.main, `company/${id}`)) id += 1;
  return id;
}

function companyIdOf(local: Local, { company, companyV2 }: NewMember) {
  // The legacy record's ID wins over the company document's, and null is passed over like a
  // missing value.
  const wanted = company?.id ?? company?.companyId ?? companyV2?.id ?? companyV2?.companyId;
  return wanted === undefined || wanted === null ? freshCompanyId(local) : Number(wanted);
}

/**
 * A company with one member who can sign in, and none of the things that come with time: leads,
 * photos, reviews.
 */
export function createMember(
  local: Local,
  member: NewMember,
  account: Partial<Account> = {},
): Account {
  const companyId = companyIdOf(local, member);
  const { vettingCode = 0, claims = {} } = member;
  // The account's own values come last and win. A companyId among them has to match the one above,
  // under which the documents are stored. The uid is a UUID without hyphens, cut from 32 to 28
  // characters.
  const created: Account = {
    email: `member${companyId}@tradespeople.example`,
    password: 'brindlewick',
    uid: randomUUID().replaceAll('-', '').slice(0, 28),
    companyId,
    vettingCode,
    claims,
    ...account,
  };
  // Must come before the account is added, or the lookup would find the new account itself.
  if (local.accounts.byEmail(created.email)) created.email = `${created.uid}@tradespeople.example`;
  local.accounts.add(created);

  const put = (path: string, fields: Fields, own?: Fields) =>
    local.store.write(
      PROJECTS.main,
      `${path}/${companyId}`,
      merged(fields, withDates(own ?? {}) as Fields),
    );
  // Company 300001 gets trade ID 3000010 unless the caller names one. All three documents use this
  // value.
  const tradeId = Number(member.company?.tradeId ?? member.companyV2?.tradeId ?? companyId * 10);
  const now = new Date();
  const name = `${companyId} Home Services`;
  const company: Fields = {
    id: companyId,
    tradeId,
    name,
    membershipLevel: 'Directory Member',
    membershipType: 'Standard',
    membershipFlexible: true,
    displayAddress: '14 Orchard Row<br/>Brindlewick<br/>BW1 4QT',
    maxWorkDistance: 50,
    workDistance: 15,
    workLocations: 'BW1, BW2',
    ttrId: tradeId,
  };
  put('company', company, member.company);
  // The notification settings take the address from the created account, so they carry the final
  // one even if the default was already in use.
  put(
    'companies',
    {
      id: companyId,
      companyId,
      tradeId,
      albums: [],
      albumsOrder: [],
      categories: {
        lastFetchedAt: now,
        primary: [{ postcode: 'BW1', webCatId: 100 }],
        subCategories: [100, 101],
      },
      dateCreated: now,
      details: { canAccessJobsBoard: false, canViewJobsBoardPrices: false },
      leadCounters: { unread: 0 },
      notificationPreferences: {
        companyId,
        emails: [{ active: true, email: created.email, preferenceType: 'COMPANY' }],
        sms: [{ active: true, mobileNumber: '07700900100', preferenceType: 'COMPANY' }],
        lastUpdateSource: 'CONTENT_API',
      },
      services: [],
    },
    member.companyV2,
  );
  put('profile', { companyId, tradeId, profileDescription: '' });
  return created;
}
