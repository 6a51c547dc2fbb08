import { Button, TextArea } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { FormPage, useSingleAction } from '@/components';
import {
  ALBUM_DESCRIPTION_MAX_LENGTH,
  ALBUM_TITLE_MAX_LENGTH,
  PHOTOS_CONTAINER_MAX_WIDTH_STYLES,
} from '../constants';
import type { AlbumTexts } from '../data/albumOperations';

interface AlbumFormProps {
  /** Read once, when the form opens. */
  initial?: AlbumTexts;
  submitLabel: string;
  onSubmit: (texts: AlbumTexts) => Promise<void>;
  testIds: Record<'ROOT' | 'TITLE_INPUT' | 'DESCRIPTION_INPUT' | 'SUBMIT', string>;
}

export function AlbumForm({ initial, submitLabel, onSubmit, testIds }: AlbumFormProps) {
  const [title, setTitle] = useState(initial?.title ?? '');
  const [description, setDescription] = useState(initial?.description ?? '');
  const [submit, isDisabled] = useSingleAction(() => onSubmit({ title, description }));

  return (
    <View style={PHOTOS_CONTAINER_MAX_WIDTH_STYLES} testID={testIds.ROOT}>
      <TextArea
        label="Album title"
        placeholder="Album title"
        value={title}
        onChangeText={setTitle}
        maxLength={ALBUM_TITLE_MAX_LENGTH}
        isDisabled={isDisabled}
        hideFocusBorder
        testID={testIds.TITLE_INPUT}
      />
      <TextArea
        label="Enter description"
        placeholder="Enter description"
        value={description}
        onChangeText={setDescription}
        maxLength={ALBUM_DESCRIPTION_MAX_LENGTH}
        isDisabled={isDisabled}
        multiline
        hideLabel
        hideFocusBorder
        style={styles.description}
        containerStyle={styles.descriptionBox}
        inputStyle={styles.descriptionText}
        testID={testIds.DESCRIPTION_INPUT}
      />
      <Button
        label={submitLabel}
        variant="secondary"
        size="small"
        block
        isDisabled={!title || !description || isDisabled}
        onPress={() => submit()}
        testID={testIds.SUBMIT}
      />
    </View>
  );
}

export const AlbumFormPage = ({ children }: { children: ReactNode }) => (
  <FormPage style={styles.page} contentContainerStyle={styles.content}>
    {children}
  </FormPage>
);

const styles = createTessalStyles(({ palette, spacing }) => ({
  page: { backgroundColor: palette.tessal.tokenColorPrimaryWhite },
  content: { padding: spacing(3) },
  description: { marginTop: spacing(2), marginBottom: spacing(3) },
  descriptionBox: { height: 120 },
  descriptionText: { height: 115 },
}));
