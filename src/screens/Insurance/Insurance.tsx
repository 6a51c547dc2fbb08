import { useState } from 'react';
import { PliStatus } from '@/schemas';
import { DocUpload } from './DocUpload/DocUpload';
import { SelfCertify } from './SelfCertify/SelfCertify';
import { useInsurance } from './useInsurance';

/** The member's word is enough once the back office has said so; until then it takes documents. */
export function Insurance() {
  const { insuranceData } = useInsurance();
  const isWordEnough = insuranceData?.status === PliStatus.SelfCertified;
  // A form that the member has begun outlasts a change of the status.
  const [hasUnsavedWork, setHasUnsavedWork] = useState(false);
  const [takesWord, setTakesWord] = useState(isWordEnough);
  if (takesWord !== isWordEnough && !hasUnsavedWork) setTakesWord(isWordEnough);

  return takesWord && insuranceData ? (
    <SelfCertify insuranceData={insuranceData} onUnsavedWork={setHasUnsavedWork} />
  ) : (
    <DocUpload insuranceData={insuranceData} onUnsavedWork={setHasUnsavedWork} />
  );
}
