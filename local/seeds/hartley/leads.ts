/*
 * Turns the rows of LEAD_ROWS into full lead documents and plants them. leadOf works out each date
 * from the row's age in days and adds only the fields that fit the lead's state. HARTLEY_LEADS is
 * built once, when the module loads, and the company and chat seeds read the same list, so
 * counters and message times match the stored leads.
 */
import { addMinutes } from 'date-fns';
import { contactDetailsOf } from '../../backEnd/leads';
import type { Fields } from '../../firestore/store';
import type { Local } from '../../local';
import { dateAgo } from './dateAgo';
import { LEAD_ROWS, type LeadRow, STARTS } from './leadRows';
import { HARTLEY_ID, putter } from './putter';

/**
 * Job numbers fall with the row's index: the first row gets 7301000, the fourth 7300997.
 */
const FIRST_JOB = 7301000;

function leadOf(row: LeadRow, index: number): Fields {
  const [days, categoryId, title, consumerName, postcode, start, description, state] = row;
  const dateOffered = dateAgo(days);
  const isAnswered = state.status !== 'OFFERED';
  const dateResponded = addMinutes(dateOffered, 95);
  // The last progress comes after 30% of the lead's age, but at most 12 days after the offer: a
  // lead of 10 days moved on 7 days ago, one of 60 days 48 days ago.
  const progressed = dateAgo(days - Math.min(days * 0.3, 12));
  const { acceptedStatus, declineReason, declineReasonDescription, notes, source } = state;
  // Fields that depend on the state. The first three may be undefined, and the filter at the end
  // of the document drops those, so that such a field is absent and not stored without a value.
  const optional = {
    acceptedStatus,
    declineReason,
    declineReasonDescription,
    ...(notes && { notes, notesDateUpdated: progressed }),
    ...(state.viewed && { dateViewed: dateResponded }),
    ...(state.closed && { dateClosed: dateAgo(days * 0.5) }),
    ...(isAnswered && { dateResponded, respondedBy: 'Sam Hartley' }),
    ...(acceptedStatus && {
      acceptedStatusDateUpdated: progressed,
      acceptStatusHistory: [{ status: acceptedStatus, dateUpdated: progressed }],
    }),
    ...(state.status === 'ACCEPTED' && { consumerDetails: contactDetailsOf({ consumerName }) }),
  };
  return {
    jobId: String(FIRST_JOB - index),
    companyId: HARTLEY_ID,
    title,
    description,
    postcode,
    consumerName,
    requestedStartDate: start,
    preferredStart: { option: start, label: STARTS[start] },
    additionalData: [
      {
        question: 'Do you own the property?',
        answer: index % 4 === 1 ? 'I am the landlord' : 'Yes',
      },
      { question: 'When can we call you?', answer: index % 3 ? 'Any time' : 'After 5pm' },
    ],
    dateCreated: dateOffered,
    dateOffered,
    dateDisplayOrder: acceptedStatus ? progressed : dateOffered,
    dateUpdated: isAnswered ? dateResponded : dateOffered,
    status: state.status,
    viewed: Boolean(state.viewed),
    closed: Boolean(state.closed),
    source: source ?? 'SEARCH',
    categoryId,
    uniqueName: 'hartley-plumbing-and-heating',
    tags: [],
    correlationId: `hartley-${FIRST_JOB - index}`,
    ...Object.fromEntries(Object.entries(optional).filter(([, value]) => value !== undefined)),
  };
}

export const HARTLEY_LEADS = LEAD_ROWS.map(leadOf);

/**
 * Returns the first lead with that name. The assertion hides a miss from the type checker, so an
 * unknown name gives undefined at run time.
 */
export const leadOfCustomer = (name: string) =>
  HARTLEY_LEADS.find(lead => lead.consumerName === name)!;

export function plantLeads(local: Local) {
  const put = putter(local);
  for (const lead of HARTLEY_LEADS) put(`leads/${lead.jobId}`, lead);
}
