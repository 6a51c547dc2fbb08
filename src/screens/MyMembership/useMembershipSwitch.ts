import type { MembershipProductSizes, MembershipSwitch } from '@/schemas';
import {
  FirestoreCollection,
  serverTimestamp,
  setConfirmed,
  useFirestoreDocument,
} from '@/services/firestore';
import { useCompanyId } from '@/session';

const pathOf = (companyId: number) => ({
  collection: FirestoreCollection.MembershipSwitch,
  doc: `${companyId}`,
});

/** The company's latest request to switch plan, live. */
export function useMembershipSwitch() {
  const companyId = useCompanyId(
    'Unable to retrieve membershipSwitch information, there was a problem retrieving the companyId',
  );
  const [membershipSwitchData] = useFirestoreDocument<MembershipSwitch>(pathOf(companyId));
  return { membershipSwitchData };
}

interface Upgrade {
  from: MembershipProductSizes;
  to: MembershipProductSizes;
  tradeId: number;
}

/** A plain write would show as a confirmed request before the server has taken it. */
export const requestUpgrade = (companyId: number, upgrade: Upgrade) =>
  setConfirmed({
    ...pathOf(companyId),
    document: { ...upgrade, action: 'Upgrade', requestedAt: serverTimestamp() },
  });
