/*
 * Derives what the member sees about a record from its stored status, its expiry date and the
 * library's entry, and arranges records into the sections of the list. The status is calculated
 * first; the line of text and the grouping both build on it. Nothing is fetched or stored here,
 * and the caller passes the current time.
 */
import { millisecondsInDay } from 'date-fns/constants';
import { format } from 'date-fns/format';
import {
  type Accreditation,
  AccreditationStatusType,
  type CompanyAccreditation,
  CompanyAccreditationMutationType,
} from '@/schemas';

/** What the member is told about a record. The texts are shown as they stand. */
export enum AccreditationStatus {
  Active = 'Active',
  Rejected = 'Rejected',
  ExpiresSoon = 'Expires Soon',
  Expired = 'Expired',
  PendingReview = 'Pending Review',
  FurtherActionRequired = 'Further Action Required',
}

const ACCREDITATIONS_EXPIRES_SOON_DAYS = 31;

/** Only accreditations that the back office reviews need an expiry date. */
export const needsExpiryDate = ({ canExpire, requiresApproval }: Accreditation) =>
  canExpire && requiresApproval;

/**
 * Rounds to the nearest day: 30 days and 11 hours give 30, 30 days and 13 hours give 31, and a
 * date well past is negative. Without a date the answer is null, as 0 would mean about now.
 */
export const daysUntilExpiration = ({ expiryDate }: CompanyAccreditation, now: Date) =>
  expiryDate ? Math.round((expiryDate.getTime() - now.getTime()) / millisecondsInDay) : null;

/**
 * Also true for a date in the past, so the caller has to rule out expired records first.
 */
function expiresSoon(record: CompanyAccreditation, now: Date) {
  const days = daysUntilExpiration(record, now);
  return days !== null && days < ACCREDITATIONS_EXPIRES_SOON_DAYS;
}

export function calculateAccreditationStatus(
  record: CompanyAccreditation,
  entry: Accreditation | undefined,
  now: Date,
): AccreditationStatus {
  if (record.status === AccreditationStatusType.Rejected) return AccreditationStatus.Rejected;
  if (record.status !== AccreditationStatusType.Approved) return AccreditationStatus.PendingReview;
  // The order decides: a past date wins over a demanded action, and that over a near date. Without
  // a library entry nothing shows that the date is irrelevant, so it counts.
  if (record.expiryDate && (!entry || needsExpiryDate(entry))) {
    if (record.expiryDate < now) return AccreditationStatus.Expired;
    if (record.withFurtherAction) return AccreditationStatus.FurtherActionRequired;
    if (expiresSoon(record, now)) return AccreditationStatus.ExpiresSoon;
  }
  return AccreditationStatus.Active;
}

/** The line under a record's name in the list. Its history is read newest first. */
export function getStatusLine(record: CompanyAccreditation, status: AccreditationStatus) {
  const { approvedDate, modifiedDate, expiryDate, history } = record;
  const dated = (text: string, date?: Date) =>
    date ? `${text} ${format(date, 'd MMM yyyy')}` : text;

  switch (status) {
    case AccreditationStatus.Active:
      return dated('Active from', approvedDate ?? modifiedDate);
    case AccreditationStatus.Expired:
      return dated('Expired', expiryDate);
    case AccreditationStatus.ExpiresSoon:
      return dated('Expires on', expiryDate);
    case AccreditationStatus.Rejected: {
      // With the newest first, find stops at the latest rejection. If there is none, the newest
      // entry gives the date.
      const rejection = history.find(
        ({ type }) => type === CompanyAccreditationMutationType.Rejected,
      );
      return dated('Rejected', (rejection ?? history[0])?.updatedDate);
    }
    // Pending review and further action end up here. The last entry is the oldest, and an empty
    // history gives plain 'Added'.
    default:
      return dated('Added', history.at(-1)?.updatedDate);
  }
}

/** What needs the member most comes first. */
const SECTION_ORDER = [
  AccreditationStatus.FurtherActionRequired,
  AccreditationStatus.ExpiresSoon,
  AccreditationStatus.Expired,
  AccreditationStatus.Rejected,
  AccreditationStatus.PendingReview,
  AccreditationStatus.Active,
];

export type ListItem = { status: AccreditationStatus } & (
  | { kind: 'header'; count: number }
  | { kind: 'row'; record: CompanyAccreditation; entry: Accreditation; isLastInGroup: boolean }
);

/** A record that the library doesn't know is counted, but has no name to show. */
export function toListItems(
  records: CompanyAccreditation[],
  library: Map<number, Accreditation>,
  now: Date,
) {
  const described = records.map(record => {
    const entry = library.get(record.accreditationId);
    return { record, entry, status: calculateAccreditationStatus(record, entry, now) };
  });
  // A status absent from SECTION_ORDER would drop its records from the list.
  return SECTION_ORDER.flatMap((status): ListItem[] => {
    const group = described.filter(item => item.status === status);
    if (group.length === 0) return [];
    // Unknown records go before isLastInGroup is set, so the mark falls on the last row that is
    // shown. If none is known, the header stands alone.
    const rows = group.flatMap(({ record, entry }) => (entry ? { record, entry } : []));
    return [
      { kind: 'header', status, count: group.length },
      ...rows.map((row, index) => ({
        ...row,
        kind: 'row' as const,
        status,
        isLastInGroup: index === rows.length - 1,
      })),
    ];
  });
}
