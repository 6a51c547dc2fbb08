import { Button, FileUpload, Typography } from '@bwk/kit';
import { TapShield } from '@bwk/kit/overlay';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { format } from 'date-fns/format';
import { View } from 'react-native';
import { CameraPermissionsModal, UploadMenu, UploadRules, useDocumentPicker } from '@/components';
import { IS_WEB } from '@/config';
import { bytesToSize, type PickedAsset } from '@/services/storage';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { isUploaded } from '../formRules';
import { PLI_MIME_TYPES, type PliDocument } from '../pliDocuments';
import { BUTTON_LABELS, PLI_DOC_UPLOAD, PLI_DOC_UPLOAD_ERRORS } from '../texts';
import { showUploadFailure } from './useDocUpload';

interface RowOptions {
  isPendingReview: boolean;
  /** The list is being submitted. */
  isDisabled: boolean;
  onRetryUpload: (document: PliDocument) => void;
  onRemoveDocument: (document: PliDocument) => void;
}

interface PLIAddDocumentProps extends RowOptions {
  documents: PliDocument[];
  validationErrorMessage?: string;
  onPicked: (asset: PickedAsset) => Promise<void>;
}

const testIds = createTestIds('pli-add-document', {
  BUTTONS: 'buttons',
  ADD_DOCUMENT: 'add-document',
});

/** The policy's documents, and the button that adds one. */
export function PLIAddDocument({
  documents,
  validationErrorMessage,
  onPicked,
  ...options
}: PLIAddDocumentProps) {
  const picker = useDocumentPicker({
    mimeTypes: PLI_MIME_TYPES,
    onPicked,
    onError: showUploadFailure,
  });
  const hasDocuments = documents.length > 0;

  function addDocument() {
    logEvent(
      hasDocuments
        ? EVENT_TYPE.PLI_UPLOAD_ADD_ANOTHER_DOC_CLICKED
        : EVENT_TYPE.PLI_UPLOAD_ADD_DOCUMENT_CLICKED,
    );
    if (IS_WEB) picker.chooseFile();
    else picker.presentUploadMenu();
  }

  return (
    <View style={styles.list} testID={testIds.ROOT}>
      {options.isPendingReview && (
        <Typography use="bodySemiBold">{PLI_DOC_UPLOAD.SUPPORTING_DOCUMENTS}</Typography>
      )}
      {documents.map(document => (
        <PLIFileUpload key={document.reference} document={document} {...options} />
      ))}
      {/* The next row moves up to where one was removed. */}
      <TapShield key={documents.length} />
      {!options.isPendingReview && (
        <View style={styles.controls} testID={testIds.BUTTONS}>
          <Button
            block
            label={hasDocuments ? BUTTON_LABELS.ADD_ANOTHER_DOCUMENT : BUTTON_LABELS.ADD_DOCUMENT}
            variant={hasDocuments ? 'muted' : 'secondary'}
            onPress={addDocument}
            isDisabled={options.isDisabled}
            testID={testIds.ADD_DOCUMENT}
          />
          <UploadRules rules={PLI_DOC_UPLOAD.VALIDATION_RULES} message={validationErrorMessage} />
        </View>
      )}
      <UploadMenu {...picker.uploadMenuProps} />
      <CameraPermissionsModal
        {...picker.cameraPermissionsProps}
        eventName={EVENT_TYPE.PLI_UPLOAD_PERMISSIONS}
      />
    </View>
  );
}

function PLIFileUpload({
  document,
  isPendingReview,
  isDisabled,
  onRetryUpload,
  onRemoveDocument,
}: RowOptions & { document: PliDocument }) {
  const { fileName, fileSizeBytes, uploadedAt, isRetryable, uploadProgress } = document;
  const uploadTime = uploadedAt && `Uploaded at ${format(uploadedAt, 'PPP')}`;

  return (
    <FileUpload
      title={fileName}
      summary={isPendingReview ? uploadTime : bytesToSize(fileSizeBytes)}
      errorText={isRetryable ? PLI_DOC_UPLOAD_ERRORS.UPLOAD_FAILED : undefined}
      showRetryButton={isRetryable}
      onPressRetry={() => onRetryUpload(document)}
      showRemoveButton={!isPendingReview && !isDisabled && isUploaded(document)}
      onPressRemove={() => onRemoveDocument(document)}
      showProgress={typeof uploadProgress === 'number'}
      progress={uploadProgress ?? 0}
    />
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  list: { gap: spacing(2) },
  controls: { gap: spacing(1) },
}));
