import type { MembershipProductSizes } from '@/schemas';
import {
  membershipSwitchDocument,
  serverTimestamp,
  setConfirmed,
  useFirestoreDocument,
} from '@/services/firestore';
import { useCompanyId } from '@/session';

/** The company's latest request to switch plan, live. */
export function useMembershipSwitch() {
  const companyId = useCompanyId(
    'Unable to retrieve membershipSwitch information, there was a problem retrieving the companyId',
  );
  const [membershipSwitchData] = useFirestoreDocument(membershipSwitchDocument(companyId));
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
    ...membershipSwitchDocument(companyId),
    document: { ...upgrade, action: 'Upgrade', requestedAt: serverTimestamp() },
  });
