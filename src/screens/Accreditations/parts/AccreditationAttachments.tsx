/*
 * Lists the proofs of a form, first those stored with the record and then the uploads of this
 * visit. Stored proofs come in as complete objects, and the parent decides what removing one
 * means. Uploads come in as ids only: each row subscribes to its own upload and acts on the upload
 * service itself, so progress in one does not depend on the parent.
 */
import { FileUpload } from '@bwk/kit';
import { TapShield } from '@bwk/kit/overlay';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { format } from 'date-fns/format';
import { View } from 'react-native';
import { showFailureToast } from '@/components';
import type { Attachment } from '@/schemas';
import {
  accreditationsUploadService,
  bytesToSize,
  useAccreditationUploadState,
} from '@/services/storage';
import { logEvent } from '@/services/telemetry';
import { type AccreditationsUploadType, PROOF_EVENTS } from './proof';

const testIds = createTestIds('accreditation-attachments', { ITEM: 'item' });

/**
 * PPP is the long date format of date-fns, such as May 1st, 2098 in English.
 */
const getUploadedLabel = (bytes: number, date: Date) =>
  `${bytesToSize(bytes, 0)} - Uploaded at ${format(date, 'PPP')}`;

interface AccreditationAttachmentsProps {
  type: AccreditationsUploadType;
  /** The ids of the uploads. */
  documentIds: string[];
  /** The stored proofs. */
  attachments?: Attachment[];
  removeAttachment?: (attachment: Attachment) => void;
}

/** The rows of a form's proofs. Removing one never deletes its file. */
export function AccreditationAttachments({
  type,
  documentIds,
  attachments = [],
  removeAttachment,
}: AccreditationAttachmentsProps) {
  // Returns nothing at all for an empty list, as an empty view would still take up a gap in a
  // parent that spaces its children.
  if (attachments.length + documentIds.length === 0) return null;
  return (
    <View style={styles.list} testID={testIds.ROOT}>
      {attachments.map(attachment => (
        <View key={attachment.reference} testID={testIds.ITEM}>
          <FileUpload
            title={attachment.fileName}
            summary={getUploadedLabel(attachment.fileSize, attachment.uploadedDate)}
            showRemoveButton
            onPressRemove={() => {
              // The event marks the tap, not a saved change. In the update form the reference is
              // merely noted until the member saves.
              removeAttachment?.(attachment);
              logEvent(PROOF_EVENTS[type].removed);
            }}
          />
        </View>
      ))}
      {documentIds.map(id => (
        <AccreditationUpload key={id} id={id} type={type} />
      ))}
      {/* The next row moves up to where one was removed. */}
      <TapShield key={attachments.length + documentIds.length} />
    </View>
  );
}

function AccreditationUpload({ id, type }: { id: string; type: AccreditationsUploadType }) {
  const upload = useAccreditationUploadState(id);
  // An id may have no upload state, and its row is then left out. The check comes after the hook,
  // which must run on every render.
  if (!upload) return null;
  const { name, bytesTransferred, totalBytes } = upload;
  const isRunning = upload.type === 'progress';

  // Stopping a running upload cancels it and logs nothing, as no proof had been added yet. A
  // finished or failed one is removed from the service and logged.
  function remove() {
    if (isRunning) return void accreditationsUploadService.cancel(id);
    void accreditationsUploadService.remove(id);
    logEvent(PROOF_EVENTS[type].removed);
  }

  // The check on totalBytes avoids dividing by zero: 0 bytes give a progress of 0, and 512 of 2048
  // give 0.25. Only a finished upload has a date to show, and only a failed one offers a retry,
  // whose own failure ends in a toast.
  return (
    <View testID={testIds.ITEM}>
      <FileUpload
        title={name}
        summary={
          upload.type === 'success'
            ? getUploadedLabel(totalBytes, upload.uploadedAt)
            : bytesToSize(totalBytes, 0)
        }
        showProgress={isRunning}
        progress={totalBytes && bytesTransferred / totalBytes}
        showRetryButton={upload.type === 'failed'}
        onPressRetry={() => accreditationsUploadService.retry(id).catch(showFailureToast)}
        showRemoveButton
        onPressRemove={remove}
      />
    </View>
  );
}

const styles = createTessalStyles(({ spacing }) => ({ list: { gap: spacing(2) } }));
