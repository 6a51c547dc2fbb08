import { useRef, useState } from 'react';
import { useSingleAction } from '@/components';
import type { PLI } from '@/schemas';
import { useToday } from '@/services/clock';
import {
  createFileValidator,
  DOC_UPLOAD_ERRORS,
  DOC_UPLOAD_STRINGS,
  deleteFile,
  FileValidationError,
  normaliseDocument,
  type PickedAsset,
  uploadFile,
} from '@/services/storage';
import { DocUploadFailedReason, EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useCompanyId } from '@/session';
import {
  isAddDocumentFormStateDirty,
  isAddDocumentFormStateValid,
  type Policy,
  prepareDocUploadPLIData,
} from '../formRules';
import {
  addOrUpdateDocument,
  includesDocument,
  PLI_DOCUMENT_REF,
  PLI_FILE_GUARDS,
  type PliDocument,
  removeDocumentFromArray,
} from '../pliDocuments';
import { COMPANY_ID_ERROR, TOASTER_TEXT } from '../texts';
import { reportPliError, showPliToast, usePliForm, writePli } from '../usePliForm';

export function showUploadFailure(error: unknown) {
  const isRefusal = error instanceof FileValidationError;
  if (!isRefusal) reportPliError('Upload PLI doc', error);
  const text1 = isRefusal ? error.message : DOC_UPLOAD_STRINGS.FILE_UNABLE_TO_UPLOAD;
  showPliToast({ type: 'error', text1, visibilityTime: 4000 });
}

const deleteStoredFile = ({ reference }: PliDocument) =>
  deleteFile(reference).catch(error => {
    reportPliError('Delete PLI doc', error);
    showPliToast({ type: 'error', text1: TOASTER_TEXT.FILE_UNABLE_TO_DELETE });
  });

/** The form that submits policy documents for review. */
export function useDocUpload(record?: PLI) {
  const companyId = useCompanyId(COMPANY_ID_ERROR);
  const now = useToday();
  const [state, setState] = usePliForm(record);
  const [validationErrorMessage, setValidationErrorMessage] = useState<string>();
  // A submission that seemed to fail may still arrive, and then the record names its documents.
  const sent = useRef<PliDocument[]>([]);
  const toDeleteAfterSubmission = useRef<PliDocument[]>([]);

  // In review the list shows what was submitted, whatever upload is still running.
  const changeDocuments = (edit: (documents: PliDocument[]) => PliDocument[]) =>
    setState(old => (old.isPendingReview ? old : { ...old, documents: edit(old.documents) }));

  function showFailure(message: string, failedReason: DocUploadFailedReason) {
    setValidationErrorMessage(message);
    logEvent(EVENT_TYPE.PLI_UPLOAD_DOC_FAILED, { failedReason });
  }

  function upload(document: PliDocument) {
    const showRow = (row: Partial<PliDocument>) =>
      changeDocuments(list =>
        addOrUpdateDocument(list, { ...document, isRetryable: false, ...row }),
      );

    showRow({ uploadProgress: 0 });
    return uploadFile({
      reference: document.reference,
      pathToFile: document.uri!,
      progressCallback: ({ bytesTransferred, totalBytes }) =>
        showRow({ uploadProgress: Math.round((10 * bytesTransferred) / totalBytes) / 10 }),
      onError() {
        showRow({ uploadProgress: null, isRetryable: true });
        showFailure(DOC_UPLOAD_ERRORS.DOCUMENT_UPLOAD_FAILED, DocUploadFailedReason.Other);
      },
      onComplete() {
        showRow({ uploadProgress: null, uploadedAt: new Date() });
        logEvent(EVENT_TYPE.PLI_UPLOAD_DOC_ADDED);
      },
    });
  }

  async function handlePLIDocumentUpload(asset: PickedAsset) {
    setValidationErrorMessage(undefined);
    const validate = createFileValidator(PLI_FILE_GUARDS, ({ message, failedReason }) =>
      showFailure(message, failedReason),
    );
    try {
      const document = await normaliseDocument(asset, PLI_DOCUMENT_REF(companyId));
      validate(document);
      await upload(document);
    } catch (error) {
      showUploadFailure(error);
    }
  }

  function retryUpload(document: PliDocument) {
    logEvent(EVENT_TYPE.PLI_UPLOAD_DOC_RETRY_CLICKED);
    setValidationErrorMessage(undefined);
    upload(document).catch(showUploadFailure);
  }

  /** The file is legal proof for as long as the record names it. */
  function handlePLIDocumentDelete(document: PliDocument) {
    changeDocuments(list => removeDocumentFromArray(list, document));
    setValidationErrorMessage(undefined);
    if (includesDocument([...(record?.documents ?? []), ...sent.current], document)) {
      toDeleteAfterSubmission.current = addOrUpdateDocument(
        toDeleteAfterSubmission.current,
        document,
      );
    } else void deleteStoredFile(document);
    logEvent(EVENT_TYPE.PLI_UPLOAD_DOC_REMOVED);
  }

  const [handleSavePLIFirstTime, isSaving] = useSingleAction(async () => {
    sent.current.push(...state.documents);
    try {
      await writePli(companyId, prepareDocUploadPLIData(state));
    } catch (error) {
      logEvent(EVENT_TYPE.PLI_UPLOAD_SAVED_FAILED);
      reportPliError('Save PLI first time', error);
      showPliToast({ type: 'error', text1: TOASTER_TEXT.ERROR });
      return;
    }
    logEvent(EVENT_TYPE.PLI_UPLOAD_SAVED);
    showPliToast({ type: 'success', text1: TOASTER_TEXT.PLI_SUBMITTED });
    for (const document of toDeleteAfterSubmission.current.splice(0)) {
      // A rebuilt form lists a removed document again.
      if (!includesDocument(state.documents, document)) void deleteStoredFile(document);
    }
  });

  const isChanged = isAddDocumentFormStateDirty(state, record);
  return {
    state,
    change: (fields: Policy) => setState(old => ({ ...old, ...fields })),
    isChanged,
    canSave: isChanged && isAddDocumentFormStateValid(state, now),
    isSaving,
    validationErrorMessage,
    handlePLIDocumentUpload,
    retryUpload,
    handlePLIDocumentDelete,
    handleSavePLIFirstTime,
  };
}
