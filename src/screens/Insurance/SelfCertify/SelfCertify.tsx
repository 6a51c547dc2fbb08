import { Button, DocStatusType, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useEffect } from 'react';
import { View } from 'react-native';
import {
  CancelChangesModal,
  ContentSegment,
  useLogEffect,
  WebStyledScrollView,
} from '@/components';
import type { PLI } from '@/schemas';
import { useToday } from '@/services/clock';
import { ANALYTICS_ACTION_TYPE, EVENT_TYPE, logEvent } from '@/services/telemetry';
import { PLIStatusHeader, PolicyFields } from '../parts';
import { getPliStatus } from '../pliStatus';
import { BUTTON_LABELS, PLI_DETAILS, PLI_DISCLAIMER, UNSAVED_CHANGES } from '../texts';
import { useSelfCertify } from './useSelfCertify';

const SCREEN_NAME = 'self_certify';

const clicked = (control: string) => `${SCREEN_NAME}_${control}_${ANALYTICS_ACTION_TYPE.CLICKED}`;

interface SelfCertifyProps {
  insuranceData: PLI;
  /** Told whether the form holds something that the record lacks. */
  onUnsavedWork: (hasUnsavedWork: boolean) => void;
}

/** The member states whether they are insured, and by whom until when. */
export function SelfCertify(props: SelfCertifyProps) {
  const pliStatus = getPliStatus(props.insuranceData, useToday());
  useLogEffect(`${EVENT_TYPE.PLI_SELF_CERTIFY}_${ANALYTICS_ACTION_TYPE.VIEWED}`, { pliStatus }, []);

  return (
    <WebStyledScrollView keyboardDismissMode="on-drag" testID="self-certify">
      <PLIStatusHeader pliStatus={pliStatus} />
      <ContentSegment style={styles.card}>
        <PLIDescription pliStatus={pliStatus} />
        <PLIForm {...props} pliStatus={pliStatus} />
      </ContentSegment>
      <PLIFooter pliStatus={pliStatus} />
    </WebStyledScrollView>
  );
}

function PLIDescription({ pliStatus }: { pliStatus: DocStatusType }) {
  if (pliStatus === DocStatusType.EXPIRED) {
    return <Typography use="bodySmall">{PLI_DETAILS.DESCRIPTION_EXPIRED}</Typography>;
  }
  if (pliStatus !== DocStatusType.NO_ACTIVE_POLICY) return null;
  return (
    <View>
      <Typography use="bodySMBold">{PLI_DETAILS.DESCRIPTION_NO_ACTIVE_POLICY_BOLD}</Typography>
      <Typography use="bodySmall">{PLI_DETAILS.DESCRIPTION_NO_ACTIVE_POLICY_REGULAR}</Typography>
    </View>
  );
}

const formIds = createTestIds('pli-form', {
  YES_BUTTON: 'yes-button',
  NO_BUTTON: 'no-button',
  INSURER_INPUT: 'insurer-input',
  DATE_PICKER: 'date-picker',
  SAVE_BUTTON: 'save-button',
});

function PLIForm({
  insuranceData,
  onUnsavedWork,
  pliStatus,
}: SelfCertifyProps & { pliStatus: DocStatusType }) {
  const form = useSelfCertify(insuranceData);
  const { values, setValue, isSaving, hasUnsavedChanges } = form;
  useEffect(() => onUnsavedWork(hasUnsavedChanges), [onUnsavedWork, hasUnsavedChanges]);

  const renderAnswer = (active: boolean, label: string, testID: string) => (
    <View style={styles.answer}>
      <Button
        block
        label={label}
        variant={values.active === active ? 'outline' : 'muted'}
        isDisabled={isSaving}
        onPress={() => {
          if (values.active === active) return;
          setValue('active', active);
          logEvent(clicked(`${EVENT_TYPE.ACTIVE}_${active}`));
        }}
        style={styles.answerButton}
        testID={testID}
      />
    </View>
  );

  return (
    <View style={styles.card} testID={formIds.ROOT}>
      {pliStatus !== DocStatusType.ACTIVE && (
        <>
          <Typography use="bodyBold">{PLI_DETAILS.ACTIVE_PLI_TEXT}</Typography>
          <View style={styles.answers}>
            {renderAnswer(true, BUTTON_LABELS.YES, formIds.YES_BUTTON)}
            {renderAnswer(false, BUTTON_LABELS.NO, formIds.NO_BUTTON)}
          </View>
        </>
      )}
      {form.showsPolicy && (
        <PolicyFields
          policy={values}
          onChange={setValue}
          isDisabled={isSaving}
          events={{
            insurer: clicked(EVENT_TYPE.INSURER_NAME_INPUT),
            date: clicked(EVENT_TYPE.INSURANCE_DATE_INPUT),
          }}
          testIds={formIds}
        />
      )}
      <Button
        block
        label={BUTTON_LABELS.SAVE}
        onPress={() => form.save()}
        isDisabled={!form.canSave}
        isLoading={isSaving}
        testID={formIds.SAVE_BUTTON}
      />
      <CancelChangesModal
        hasDataChanged={hasUnsavedChanges}
        isSaving={isSaving}
        parentScreenName={SCREEN_NAME}
        modalDescription={UNSAVED_CHANGES}
      />
    </View>
  );
}

function PLIFooter({ pliStatus }: { pliStatus: DocStatusType }) {
  return (
    <ContentSegment style={styles.footer}>
      <Typography use="bodySMSemiBold">{PLI_DISCLAIMER.HEADER}</Typography>
      <Typography use="labelRegular" isMuted>
        {pliStatus === DocStatusType.ACTIVE
          ? PLI_DISCLAIMER.DESCRIPTION_ACTIVE
          : PLI_DISCLAIMER.DESCRIPTION_UNSELECTED}
      </Typography>
    </ContentSegment>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  card: { gap: spacing(2) },
  answers: { flexDirection: 'row', gap: spacing(2) },
  answer: { flex: 1 },
  // The buttons of a chosen and of another answer differ in height: the row would jump.
  answerButton: { minHeight: spacing(6), paddingVertical: 0 },
  footer: { gap: spacing(1) },
}));
