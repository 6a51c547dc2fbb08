/*
 * Joins the document picker to an upload service: a picked asset is normalised, checked by the
 * validators and handed over for upload. A refused file or a failed transfer sets the message
 * beside the button and logs the failed event, while an error thrown on the way ends in a toast. A
 * refused file gets both, a long text and a short one. The message goes when the next asset is
 * taken up or the service's count of failed uploads falls.
 */
import { useMemo, useState } from 'react';
import { Dimensions } from 'react-native';
import { IS_WEB } from '@/config';
import {
  createFileValidator,
  DOC_UPLOAD_ERRORS,
  DOC_UPLOAD_STRINGS,
  type FileGuard,
  FileValidationError,
  hooksForUploadService,
  normaliseDocument,
  type PickedAsset,
  type UploadService,
} from '@/services/storage';
import { captureException, DocUploadFailedReason, logEvent } from '@/services/telemetry';
import { useUserContext } from '@/session';
import { showToast } from '../Toast/toast';
import { useDocumentPicker } from './useDocumentPicker';

type Metadata = Record<string, string>;

interface UploadControlsOptions {
  /** MIME type to extension. */
  allowedTypes: Record<string, string>;
  uploadService: UploadService;
  customMetadata?: Metadata;
  /** Gives the storage path of a picked file. */
  prepareReference: () => string;
  /** The member reads the message of the first check that refuses the file. */
  validators?: FileGuard[];
  events: { success: string; failed: string };
  onComplete?: () => void;
  onFailure?: () => void;
}

/**
 * A refusal shows its own short text and is not captured, being an expected outcome. Other errors
 * show the general text and are captured with `method` as a tag. On the web the bottom offset is a
 * tenth of the window's height, 80 for a window of 800.
 */
function reportFailure(error: unknown, method: string) {
  const isRefusal = error instanceof FileValidationError;
  showToast({
    type: 'error',
    text1: isRefusal ? error.message : DOC_UPLOAD_STRINGS.FILE_UNABLE_TO_UPLOAD,
    visibilityTime: 4000,
    bottomOffset: IS_WEB ? Dimensions.get('window').height / 10 : undefined,
  });
  if (!isRefusal) {
    captureException(error, { tags: { module: 'useUploadInterfaceControls', method } });
  }
}

/** What stands behind a button that adds a document: the menu, the picking, the checks, the upload. */
export function useUploadInterfaceControls({
  allowedTypes,
  uploadService,
  customMetadata,
  prepareReference,
  validators = [],
  events,
  onComplete,
  onFailure,
}: UploadControlsOptions) {
  const { companyId } = useUserContext();
  const [validationMessage, setValidationMessage] = useState<string>();

  // A failed upload that is retried or removed takes the message about it along.
  const uploadHooks = useMemo(() => hooksForUploadService(uploadService), [uploadService]);
  const failedCount = uploadHooks.useFailedUploadCount();
  const [previousFailedCount, setPreviousFailedCount] = useState(failedCount);
  // Compared during render, so React renders again before the outdated message is shown. A rise
  // from 0 to 1 only stores the count and keeps the message about that failure; a fall from 1 to 0
  // clears it.
  if (failedCount !== previousFailedCount) {
    setPreviousFailedCount(failedCount);
    if (failedCount < previousFailedCount) setValidationMessage(undefined);
  }

  function showFailure(message: string, failedReason: DocUploadFailedReason) {
    setValidationMessage(message);
    logEvent(events.failed, { failedReason });
  }

  // Catches its own errors, because the picker does not wait for the promise and would leave a
  // rejection unhandled.
  async function prepareUpload(asset: PickedAsset, metadata?: Metadata) {
    try {
      if (!companyId) throw new Error('prepareUpload: companyId not found!');
      setValidationMessage(undefined);
      const document = await normaliseDocument(asset, prepareReference());
      const validate = createFileValidator(validators, ({ message, failedReason }) =>
        showFailure(message, failedReason),
      );
      // Throws on a refusal once `showFailure` has run, so nothing is uploaded and the catch adds
      // the toast.
      validate(document);
      // Where both metadata objects have the same key, the hook's `customMetadata` wins over the
      // argument.
      await uploadService.uploadFile({
        fileName: document.fileName,
        reference: document.reference,
        pathToFile: document.uri,
        customMetadata: { ...metadata, ...customMetadata },
        onComplete() {
          logEvent(events.success);
          onComplete?.();
        },
        onError() {
          showFailure(DOC_UPLOAD_ERRORS.DOCUMENT_UPLOAD_FAILED, DocUploadFailedReason.Other);
          onFailure?.();
        },
      });
    } catch (error) {
      reportFailure(error, 'prepareUpload');
    }
  }

  const { uploadMenuProps, cameraPermissionsProps, presentUploadMenu } = useDocumentPicker({
    mimeTypes: Object.keys(allowedTypes),
    onPicked: prepareUpload,
    onError: error => reportFailure(error, 'handleMenuOption'),
  });

  return {
    uploadMenuProps,
    cameraPermissionsProps,
    presentUploadMenu,
    validationMessage,
    prepareUpload,
  };
}
