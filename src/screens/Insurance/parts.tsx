/*
 * Draws a status header and the insurer and expiry fields of a policy. The fields keep no state of
 * their own: they show the policy passed in and report edits through onChange, so the caller owns
 * the values. Event names and test ids come in as props, which lets each caller log and test the
 * same fields under its own names.
 */
import { type DocStatusType, DocumentStatus, InputField, Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { add } from 'date-fns/add';
import { isSameDay } from 'date-fns/isSameDay';
import { Keyboard, View } from 'react-native';
import { DatePicker, removeTimeFromDate } from '@/components';
import { useToday } from '@/services/clock';
import { logEvent } from '@/services/telemetry';
import type { Policy } from './formRules';
import { DATE_PICKER_DETAILS, INSURER_INPUT, PLI_DETAILS } from './texts';

/**
 * A chosen day is stored as its start, and today's start has already passed, so tomorrow is the
 * first day that isPolicyValid accepts.
 */
const MIN_DATE_FROM_NOW = { days: 1 };
/**
 * On 9 May 2024 the last day on offer is 9 June 2025.
 */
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
  /**
   * Ties the value's type to the field, so a date cannot be passed as insuredBy.
   */
  onChange: <Field extends keyof Policy>(field: Field, value: Policy[Field]) => void;
  isDisabled?: boolean;
  events: { insurer: string; date: string };
  testIds: { INSURER_INPUT: string; DATE_PICKER: string };
}

/** The insurer and the expiry date. */
export function PolicyFields({ policy, onChange, isDisabled, events, testIds }: PolicyFieldsProps) {
  const now = useToday();
  const { policyExpiryDate } = policy;

  // Without the check, confirming a stored 9 May 19:00 would pass on 9 May 00:00, another instant
  // for the same day.
  function chooseDate(date: Date) {
    // A stored day that was chosen in another time zone stays as it is.
    const isShown = policyExpiryDate && isSameDay(date, policyExpiryDate);
    if (!isShown) onChange('policyExpiryDate', removeTimeFromDate(date));
  }

  return (
    <>
      <InputField
        label={INSURER_INPUT.LABEL}
        placeholder={INSURER_INPUT.PLACEHOLDER}
        value={policy.insuredBy ?? ''}
        onChangeText={text => onChange('insuredBy', text)}
        hideFocusBorder
        onFocus={() => logEvent(events.insurer)}
        isDisabled={isDisabled}
        testID={testIds.INSURER_INPUT}
      />
      <DatePicker
        label={DATE_PICKER_DETAILS.LABEL}
        placeholder={DATE_PICKER_DETAILS.PLACEHOLDER}
        value={policyExpiryDate}
        minimumDate={add(now, MIN_DATE_FROM_NOW)}
        maximumDate={add(now, MAX_DATE_FROM_NOW)}
        onDateChanged={chooseDate}
        onDatePickerShown={() => {
          // The insurer field may still have the keyboard open.
          Keyboard.dismiss();
          logEvent(events.date);
        }}
        isDisabled={isDisabled}
        testID={testIds.DATE_PICKER}
      />
    </>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  header: { gap: spacing(1), padding: spacing(3) },
}));
