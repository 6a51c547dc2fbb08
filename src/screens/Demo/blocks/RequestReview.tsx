import { Typography } from '@bwk/kit';
import { useEffect, useState } from 'react';
import { canRequestReview, requestStoreReview } from '@/services/device';
import { DemoBox } from '../DemoBox';
import { DemoButton } from '../DemoButton';

export function RequestReview() {
  const [isAvailable, setIsAvailable] = useState(false);
  useEffect(() => {
    canRequestReview().then(setIsAvailable, () => {});
  }, []);

  return (
    <DemoBox heading="Request App Store review demo" headingStyle="title">
      {isAvailable ? (
        <DemoButton label="Request Review" onPress={() => requestStoreReview().catch(() => {})} />
      ) : (
        <Typography use="bodyRegular">Not available on web</Typography>
      )}
    </DemoBox>
  );
}
