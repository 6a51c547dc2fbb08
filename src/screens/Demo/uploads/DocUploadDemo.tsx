import { InputField, Typography } from '@bwk/kit';
import { useState } from 'react';
import { config } from '@/config';
import { type PickedAsset, pickDocument } from '@/services/storage';
import { DemoButton } from '../DemoButton';
import { DemoPage } from '../DemoPage';
import { useUploadDemo } from './useUploadDemo';

const DOCUMENT_BUCKET_URL = `gs://${config.firebaseConfig.projectId}-documents`;

export function DocUploadDemo() {
  const [bucketUrl, setBucketUrl] = useState(DOCUMENT_BUCKET_URL);
  const [document, setDocument] = useState<PickedAsset>();
  const { progress, upload } = useUploadDemo(document?.uri, bucketUrl);

  const choose = async () => {
    const picked = await pickDocument(['*/*']);
    if (picked) setDocument(picked);
  };

  return (
    <DemoPage>
      <Typography use="title">Document Upload demo</Typography>
      <InputField
        label="Bucket"
        placeholder="gs://"
        autoCapitalize="none"
        value={bucketUrl}
        onChangeText={setBucketUrl}
      />
      <DemoButton label="Choose Document" onPress={choose} />
      <Typography>{document?.uri ?? 'Doc not selected'}</Typography>
      <Typography>Progress: {progress}</Typography>
      <DemoButton label="Upload" onPress={upload} isDisabled={!document} />
    </DemoPage>
  );
}
