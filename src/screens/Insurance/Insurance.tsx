import { PliStatus } from '@/schemas';
import { DocUpload } from './DocUpload/DocUpload';
import { SelfCertify } from './SelfCertify/SelfCertify';
import { useInsurance } from './useInsurance';

/** The member's word is enough once the back office has said so; until then it takes documents. */
export function Insurance() {
  const { insuranceData } = useInsurance();
  return insuranceData?.status === PliStatus.SelfCertified ? (
    <SelfCertify insuranceData={insuranceData} />
  ) : (
    <DocUpload insuranceData={insuranceData} />
  );
}
