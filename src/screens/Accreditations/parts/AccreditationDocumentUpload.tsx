/*
 * Offers the button that adds a proof and sets the rules for what may be uploaded. The controls
 * hook joins the parts: the button opens its menu, and the menu, the permissions modal and the
 * validation message all draw on what it returns. Finished files are not handed to the parent;
 * they stay in the shared upload service, where forms find them by accreditation id.
 */
import { Button } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { randomUUID } from 'expo-crypto';
import { View } from 'react-native';
import {
  CameraPermissionsModal,
  UploadMenu,
  UploadRules,
  useUploadInterfaceControls,
} from '@/components';
import {
  accreditationsUploadService,
  generateValidationRulesString,
  hasUriGuard,
  isCorrectSizeGuard,
  isSupportedTypeGuard,
  useUploadIdsForAccreditation,
} from '@/services/storage';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useUserContext } from '@/session';
import { type AccreditationsUploadType, PROOF_EVENTS } from './proof';

/**
 * In bytes: 10 times 1024 times 1024 is 10,485,760.
 */
const VALID_FILE_SIZE = 10 * 1024 * 1024;
/**
 * One table feeds the allowed types of the controls, the type guard and the rules text, so a type
 * added here reaches all three.
 */
const VALID_FILE_TYPES = {
  'image/png': 'png',
  'image/jpg': 'jpg',
  'image/jpeg': 'jpeg',
  'application/pdf': 'pdf',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document': 'docx',
};
const EXTENSIONS = Object.values(VALID_FILE_TYPES);
const ACCREDITATION_VIEW_BOTTOM_LABEL = generateValidationRulesString(EXTENSIONS, VALID_FILE_SIZE);
/**
 * Built once at load from the same constants as the rules text, so the limits that are enforced
 * match those the member reads.
 */
const GUARDS = [
  hasUriGuard(),
  isSupportedTypeGuard(EXTENSIONS),
  isCorrectSizeGuard(VALID_FILE_SIZE),
];

const testIds = createTestIds('accreditation-document-upload', { BOTTOM_LABEL: 'bottom-label' });

interface AccreditationDocumentUploadProps {
  accreditationId: number;
  /** How many stored proofs the form lists. */
  attachmentCount: number;
  type: AccreditationsUploadType;
}

/** The button that adds a proof. */
export function AccreditationDocumentUpload({
  accreditationId,
  attachmentCount,
  type,
}: AccreditationDocumentUploadProps) {
  const { companyId } = useUserContext();
  // The id is turned into text here and in the metadata below alike. Both must keep the same form,
  // or uploads would not be found under their accreditation.
  const uploadIds = useUploadIdsForAccreditation(`${accreditationId}`);
  // Stored proofs and uploads count together, so 1 stored proof and 0 uploads already change the
  // label to add another.
  const hasDocuments = attachmentCount + uploadIds.length > 0;
  const controls = useUploadInterfaceControls({
    uploadService: accreditationsUploadService,
    customMetadata: { accreditationId: `${accreditationId}` },
    // A function, so each call makes a new UUID and files with equal names do not share a path.
    // For company 7 and accreditation 1 the reference starts with 7/accreditations/1/.
    prepareReference: () => `${companyId}/accreditations/${accreditationId}/${randomUUID()}`,
    allowedTypes: VALID_FILE_TYPES,
    validators: GUARDS,
    events: {
      success: EVENT_TYPE.ACCREDITATIONS_DOC_UPLOAD_ADDED,
      failed: EVENT_TYPE.ACCREDITATIONS_DOC_UPLOAD_FAILED,
    },
    // This event depends on which form shows the button, unlike the two events above, which are
    // the same for both.
    onComplete: () => logEvent(PROOF_EVENTS[type].added),
  });

  return (
    <View style={styles.picker} testID={testIds.ROOT}>
      <Button
        block
        size="small"
        label={hasDocuments ? 'Add another document' : 'Add document'}
        variant={hasDocuments ? 'outline' : 'outlineSecondary'}
        onPress={controls.presentUploadMenu}
      />
      <UploadRules
        rules={ACCREDITATION_VIEW_BOTTOM_LABEL}
        message={controls.validationMessage}
        testID={testIds.BOTTOM_LABEL}
      />
      <UploadMenu {...controls.uploadMenuProps} />
      <CameraPermissionsModal
        {...controls.cameraPermissionsProps}
        eventName={EVENT_TYPE.ACCREDITATIONS_UPLOAD_PERMISSIONS}
      />
    </View>
  );
}

const styles = createTessalStyles(({ spacing }) => ({ picker: { gap: spacing(1) } }));
