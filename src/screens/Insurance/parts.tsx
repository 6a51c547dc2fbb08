import { type DocStatusType, DocumentStatus, InputField, Typography } from '@bwk/kit';
import { createTessalStyles, palette } from '@bwk/style';
import { add } from 'date-fns/add';
import { useState } from 'react';
import { Keyboard, View } from 'react-native';
import { CancelChangesModal, DatePicker } from '@/components';
import { logEvent } from '@/services/telemetry';
import type { Policy } from './formRules';
import { DATE_PICKER_DETAILS, INSURER_INPUT, PLI_DETAILS, PLI_MODAL } from './texts';

const MIN_DATE_FROM_NOW = { days: 1 };
const MAX_DATE_FROM_NOW = { years: 1, months: 1 };

export function PLIStatusHeader({ pliStatus }: { pliStatus: DocStatusType }) {
  return (
    <View style={styles.header}>
      <Typography use="subHeader" isCentred>
        {PLI_DETAILS.HEADER}
      </Typography>
      <DocumentStatus documentStatus={pliStatus} />
    </View>
  );
}

interface PolicyFieldsProps {
  policy: Policy;
  onChange: (fields: Policy) => void;
  isDisabled?: boolean;
  events: { insurer: string; date: string };
  testIds: { INSURER_INPUT: string; DATE_PICKER: string };
}

/** The insurer and the expiry date. */
export function PolicyFields({ policy, onChange, isDisabled, events, testIds }: PolicyFieldsProps) {
  const [now] = useState(() => new Date());
  return (
    <>
      <InputField
        label={INSURER_INPUT.LABEL}
        placeholder={INSURER_INPUT.PLACEHOLDER}
        value={policy.insuredBy ?? ''}
        onChangeText={insuredBy => onChange({ insuredBy })}
        hideFocusBorder
        onFocus={() => logEvent(events.insurer)}
        isDisabled={isDisabled}
        testID={testIds.INSURER_INPUT}
      />
      <DatePicker
        label={DATE_PICKER_DETAILS.LABEL}
        placeholder={DATE_PICKER_DETAILS.PLACEHOLDER}
        value={policy.policyExpiryDate}
        minimumDate={add(now, MIN_DATE_FROM_NOW)}
        maximumDate={add(now, MAX_DATE_FROM_NOW)}
        onDateChanged={policyExpiryDate => onChange({ policyExpiryDate })}
        onDatePickerShown={() => {
          Keyboard.dismiss();
          logEvent(events.date);
        }}
        isDisabled={isDisabled}
        testID={testIds.DATE_PICKER}
      />
    </>
  );
}

interface UnsavedPliGuardProps {
  hasDataChanged: boolean;
  isSaving: boolean;
  parentScreenName: string;
}

export function UnsavedPliGuard(props: UnsavedPliGuardProps) {
  return (
    <CancelChangesModal
      {...props}
      icon="info-fill"
      iconColor={palette.tessal.tokenColorPrimaryBlue}
      modalTitle={PLI_MODAL.CANCEL_TITLE}
      modalDescription={PLI_MODAL.CANCEL_DESCRIPTION}
      continueButtonLabel={PLI_MODAL.CANCEL_CONTINUE_EDITING_BUTTON}
      discardButtonLabel={PLI_MODAL.CANCEL_IGNORE_CHANGES_BUTTON}
    />
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  header: { gap: spacing(1), padding: spacing(3) },
}));
