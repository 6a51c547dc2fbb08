import {
  accreditationsUploadService,
  uploadStateMapToAccreditations,
  useAccreditationHasIncompleteUploads,
  useHasProofForAccreditation,
  useUploadIdsForAccreditation,
} from '@/services/storage';
import { EVENT_TYPE } from '@/services/telemetry';

/** Which form an upload belongs to. Only the events tell them apart. */
export enum AccreditationsUploadType {
  Add = 'Add',
  Update = 'Update',
}

export const PROOF_EVENTS = {
  [AccreditationsUploadType.Add]: {
    added: EVENT_TYPE.ACCREDITATIONS_ADD_ADDED_DOCUMENT,
    removed: EVENT_TYPE.ACCREDITATIONS_ADD_REMOVED_DOCUMENT,
  },
  [AccreditationsUploadType.Update]: {
    added: EVENT_TYPE.ACCREDITATIONS_VIEW_ADDED_DOCUMENT,
    removed: EVENT_TYPE.ACCREDITATIONS_VIEW_REMOVED_DOCUMENT,
  },
};

/** The uploads of one accreditation. They outlive the form. */
export function useProofUploads(accreditationId?: number) {
  const id = `${accreditationId}`;
  return {
    uploadIds: useUploadIdsForAccreditation(id),
    hasFinishedUpload: useHasProofForAccreditation(id),
    /** Whether a proof of any accreditation is being uploaded. */
    isUploading: useAccreditationHasIncompleteUploads(),
    getFinishedUploads: () =>
      uploadStateMapToAccreditations(accreditationsUploadService.getState(), id),
  };
}
