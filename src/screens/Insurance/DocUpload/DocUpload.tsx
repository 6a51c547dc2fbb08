import { BulletList, DocStatusType, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect } from 'react';
import { View } from 'react-native';
import { CancelChangesModal, ContentSegment, SaveButton, WebStyledScrollView } from '@/components';
import type { PLI } from '@/schemas';
import { useToday } from '@/services/clock';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { PLIStatusHeader, PolicyFields } from '../parts';
import { getPliStatus } from '../pliStatus';
import { PLI_DOC_UPLOAD as TEXT, UNSAVED_CHANGES } from '../texts';
import { PLIAddDocument } from './PLIAddDocument';
import { useDocUpload } from './useDocUpload';

interface DocUploadProps {
  insuranceData?: PLI;
  /** Told whether the form holds something that the record lacks. */
  onUnsavedWork: (hasUnsavedWork: boolean) => void;
}

/** The member proves their insurance with documents, which the back office reviews. */
export function DocUpload(props: DocUploadProps) {
  const pliStatus = getPliStatus(props.insuranceData, useToday());
  useFocusEffect(
    useCallback(() => {
      logEvent(EVENT_TYPE.PLI_UPLOAD_VIEWED, {
        pliStatus: pliStatus === DocStatusType.UNKNOWN ? DocStatusType.NO_ACTIVE_POLICY : pliStatus,
      });
    }, [pliStatus]),
  );

  return (
    <WebStyledScrollView keyboardDismissMode="on-drag" testID="doc-upload">
      <PLIStatusHeader pliStatus={pliStatus} />
      <ContentSegment style={styles.card}>
        <PLIAddDocumentDescription pliStatus={pliStatus} />
        <PLIAddDocumentForm {...props} />
      </ContentSegment>
    </WebStyledScrollView>
  );
}

const Description = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.description}>
    <Typography use="title">{title}</Typography>
    {children}
  </View>
);

function PLIAddDocumentDescription({ pliStatus }: { pliStatus: DocStatusType }) {
  switch (pliStatus) {
    case DocStatusType.UNKNOWN:
    case DocStatusType.NO_ACTIVE_POLICY:
      return (
        <Description title={TEXT.DESCRIPTION_HEADER}>
          <Typography use="bodySmall">{TEXT.DESCRIPTION}</Typography>
        </Description>
      );
    case DocStatusType.PENDING_REVIEW:
      return (
        <Description title={TEXT.DESCRIPTION_HEADER_PLI_PENDING}>
          <Typography use="bodySmall">
            {TEXT.DESCRIPTION_PLI_PENDING}{' '}
            <Typography use="bodySMSemiBold">{TEXT.DESCRIPTION_PLI_3_DAYS}</Typography>
          </Typography>
        </Description>
      );
    case DocStatusType.UPLOAD_REJECTED:
      return (
        <Description title={TEXT.DESCRIPTION_HEADER_PLI_REJECTED}>
          <Typography use="bodySmall">{TEXT.DESCRIPTION_PLI_REJECTED}</Typography>
          <BulletList
            list={[
              [plain(TEXT.DESCRIPTION_PLI_REJECTED_OPTION_UPLOAD)],
              [
                plain(TEXT.DESCRIPTION_PLI_REJECTED_OPTION_CONTACT_START),
                { value: TEXT.DESCRIPTION_PLI_3_DAYS, typographyVariant: 'bodySMSemiBold' },
                plain(TEXT.DESCRIPTION_PLI_REJECTED_OPTION_CONTACT_END),
              ],
            ]}
            listItemStyle={styles.bullet}
          />
        </Description>
      );
    default:
      return null;
  }
}

const plain = (value: string) => ({ value, typographyVariant: 'bodySmall' as const });

const formIds = createTestIds('pli-add-document-form', {
  INSURER_INPUT: 'insurer-input',
  DATE_PICKER: 'date-picker',
  SAVE_BUTTON: 'save-button',
});

function PLIAddDocumentForm({ insuranceData, onUnsavedWork }: DocUploadProps) {
  const form = useDocUpload(insuranceData);
  const { isPendingReview } = form.state;
  const hasUnsavedWork = form.isChanged && !isPendingReview;
  useEffect(() => onUnsavedWork(hasUnsavedWork), [onUnsavedWork, hasUnsavedWork]);

  return (
    <View style={styles.form} testID={formIds.ROOT}>
      <PLIAddDocument
        documents={form.state.documents}
        isPendingReview={isPendingReview}
        isDisabled={form.isSaving}
        validationErrorMessage={form.validationErrorMessage}
        onPicked={form.handlePLIDocumentUpload}
        onRetryUpload={form.retryUpload}
        onRemoveDocument={form.handlePLIDocumentDelete}
      />
      <PolicyFields
        policy={form.state}
        onChange={(field, value) => form.change({ [field]: value })}
        isDisabled={isPendingReview || form.isSaving}
        events={{
          insurer: EVENT_TYPE.PLI_UPLOAD_INSURER_INPUT_CLICKED,
          date: EVENT_TYPE.PLI_UPLOAD_DATE_INPUT_CLICKED,
        }}
        testIds={formIds}
      />
      {!isPendingReview && (
        <SaveButton
          form={{ ...form, save: form.handleSavePLIFirstTime }}
          testID={formIds.SAVE_BUTTON}
        />
      )}
      <CancelChangesModal
        hasDataChanged={hasUnsavedWork}
        isSaving={form.isSaving}
        parentScreenName="pli_upload"
        modalDescription={UNSAVED_CHANGES}
      />
    </View>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  card: { gap: spacing(3) },
  description: { gap: spacing(1) },
  bullet: { marginBottom: 0, alignItems: 'baseline' },
  form: { gap: spacing(2) },
}));
