import { TextArea } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';
import {
  CancelChangesModal,
  FormPage,
  type LeaveGuard,
  SaveButton,
  useRecordForm,
} from '@/components';
import {
  ALBUM_DESCRIPTION_MAX_LENGTH,
  ALBUM_TITLE_MAX_LENGTH,
  PHOTOS_CONTAINER_MAX_WIDTH_STYLES,
} from '../constants';
import type { AlbumTexts } from '../data/albumOperations';

interface AlbumFormProps {
  /** The stored texts. */
  record: AlbumTexts;
  submitLabel: string;
  onSave: (texts: AlbumTexts, touched: Partial<AlbumTexts>) => Promise<void>;
  onSaved: () => void;
  onFailed: () => void;
  onDiscard?: () => void;
  leaveGuard?: Ref<LeaveGuard>;
  screenName: string;
  testIds: Record<'ROOT' | 'TITLE_INPUT' | 'DESCRIPTION_INPUT' | 'SUBMIT', string>;
}

export function AlbumForm({
  record,
  submitLabel,
  onSave,
  onSaved,
  onFailed,
  onDiscard,
  leaveGuard,
  screenName,
  testIds,
}: AlbumFormProps) {
  // "Save" opens the album also when there is nothing to change.
  const form = useRecordForm({ record, isNew: true, onSave, onSaved, onFailed });
  const { title, description } = form.values;

  return (
    <View style={PHOTOS_CONTAINER_MAX_WIDTH_STYLES} testID={testIds.ROOT}>
      <TextArea
        label="Album title"
        placeholder="Album title"
        value={title}
        onChangeText={text => form.setValue('title', text)}
        maxLength={ALBUM_TITLE_MAX_LENGTH}
        isDisabled={form.isSaving}
        hideFocusBorder
        testID={testIds.TITLE_INPUT}
      />
      <TextArea
        label="Enter description"
        placeholder="Enter description"
        value={description}
        onChangeText={text => form.setValue('description', text)}
        maxLength={ALBUM_DESCRIPTION_MAX_LENGTH}
        isDisabled={form.isSaving}
        multiline
        hideLabel
        hideFocusBorder
        style={styles.description}
        containerStyle={styles.descriptionBox}
        inputStyle={styles.descriptionText}
        testID={testIds.DESCRIPTION_INPUT}
      />
      <SaveButton
        form={form}
        label={submitLabel}
        isBlocked={!title || !description}
        size="small"
        testID={testIds.SUBMIT}
      />
      <CancelChangesModal
        ref={leaveGuard}
        hasDataChanged={form.hasUnsavedChanges}
        isSaving={form.isSaving}
        parentScreenName={screenName}
        onDiscard={onDiscard}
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
