import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { useState } from 'react';
import { Image, View } from 'react-native';
import { pickMedia } from '@/services/storage';
import { DemoButton } from '../DemoButton';
import { DemoPage } from '../DemoPage';
import { useUploadDemo } from './useUploadDemo';

export function CloudStorageDemo() {
  const [file, setFile] = useState<string>();
  const { progress, upload } = useUploadDemo(file);

  const choose = async (options: Parameters<typeof pickMedia>[0]) => {
    const picked = await pickMedia(options);
    if (picked) setFile(picked.uri);
  };

  return (
    <DemoPage>
      <Typography use="title">Image Service demo</Typography>
      <DemoButton label="Choose Image" onPress={() => choose({ allowsEditing: true })} />
      <DemoButton
        label="Choose Multiple Images"
        onPress={() => choose({ allowsMultipleSelection: true })}
      />
      {file ? (
        <Image source={{ uri: file }} style={styles.preview} />
      ) : (
        <View style={[styles.preview, styles.noPreview]} />
      )}
      <Typography>Progress: {progress}</Typography>
      <DemoButton label="Upload" onPress={upload} isDisabled={!file} />
    </DemoPage>
  );
}

const styles = createTessalStyles(({ palette }) => ({
  preview: { width: 200, height: 200, alignSelf: 'center' },
  noPreview: { borderWidth: 1, borderColor: palette.tessal.tokenColorLightGrey },
}));
