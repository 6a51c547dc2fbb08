import { Typography } from '@bwk/kit';
import { useState } from 'react';
import { type PickedAsset, pickDocument } from '@/services/storage';
import { DemoBox } from '../DemoBox';
import { DemoButton } from '../DemoButton';

export function DocumentPicker() {
  const [document, setDocument] = useState<PickedAsset>();
  const choose = async () => {
    const picked = await pickDocument(['*/*']);
    if (picked) setDocument(picked);
  };

  return (
    <DemoBox heading="Document Picker">
      <DemoButton label="Select Document" onPress={choose} />
      <Typography use="pageHeader">Selected Document uri: {JSON.stringify(document)}</Typography>
    </DemoBox>
  );
}
