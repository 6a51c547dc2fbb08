import { ToggleSwitch, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useState } from 'react';
import { View } from 'react-native';
import {
  CancelChangesModal,
  ContentSegment,
  ErrorScreen,
  Loader,
  SaveButton,
  showToast,
  useLogShown,
  useRecordForm,
  WebStyledScrollView,
} from '@/components';
import { SOMETHING_WENT_WRONG, TRY_AGAIN } from '@/config';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { DailyRateField } from './DailyRateField';
import { type Offer, useSubcontracting } from './useSubcontracting';

const SUBCONTRACTING = {
  TITLE: 'Your subcontracting availability',
  DESCRIPTION:
    'You can set your availability and daily rate for subcontracting and you may be contacted by other members from Brindlewick. Currently we are gauging interest in subcontracting and contact may only be made further in time.',
  TOGGLE_LABEL: 'Available for Subcontracting?',
  RATE_LABEL: 'Daily Rate',
};

const testIds = createTestIds('subcontracting', {
  DESCRIPTION: 'description',
  TOGGLE: 'toggle',
  SAVE_BUTTON: 'save_button',
});

export function Subcontracting() {
  useLogShown(EVENT_TYPE.SUBCONTRACTING_VIEW);
  // Starting over reads the offer again.
  const [attempt, setAttempt] = useState(0);
  return <OfferForm key={attempt} onRefresh={() => setAttempt(attempt + 1)} />;
}

function OfferForm({ onRefresh }: { onRefresh: () => void }) {
  const { data, isKnown, hasFailed, saveOffer } = useSubcontracting();
  const stored: Offer = { available: data?.available ?? false, dailyRate: data?.dailyRate ?? 0 };
  const form = useRecordForm({
    record: stored,
    isNew: !data,
    onSave: saveOffer,
    onSaved() {
      logEvent(EVENT_TYPE.SUBCONTRACTING_UPDATE_SUCCESS);
      showToast({ type: 'success', text1: 'Your availability has been saved' });
    },
    onFailed() {
      logEvent(EVENT_TYPE.SUBCONTRACTING_UPDATE_FAILURE);
      showToast({ type: 'error', text1: 'Error occurred on save attempt' });
    },
  });
  const { available, dailyRate } = form.values;
  const isComplete = !available || dailyRate >= 1;

  if (!isKnown) {
    if (!hasFailed) return <Loader />;
    return (
      <ErrorScreen title={SOMETHING_WENT_WRONG} message={TRY_AGAIN} handleRefresh={onRefresh} />
    );
  }

  return (
    <WebStyledScrollView testID={testIds.ROOT}>
      <ContentSegment style={styles.segment}>
        <Typography use="subHeader">{SUBCONTRACTING.TITLE}</Typography>
        <Typography use="bodySmall" testID={testIds.DESCRIPTION}>
          {SUBCONTRACTING.DESCRIPTION}
        </Typography>
      </ContentSegment>
      <ContentSegment style={styles.segment}>
        <View style={styles.row}>
          <Typography style={styles.label}>{SUBCONTRACTING.TOGGLE_LABEL}</Typography>
          <ToggleSwitch
            isChecked={available}
            onToggle={() => form.setValue('available', !available)}
            accessibilityLabel={SUBCONTRACTING.TOGGLE_LABEL}
            testID={testIds.TOGGLE}
          />
        </View>
        <View style={styles.row}>
          <Typography style={styles.label}>{SUBCONTRACTING.RATE_LABEL}</Typography>
          <DailyRateField
            label={SUBCONTRACTING.RATE_LABEL}
            rate={dailyRate}
            onChange={rate => form.setValue('dailyRate', rate)}
          />
        </View>
        <SaveButton form={form} isBlocked={!isComplete} testID={testIds.SAVE_BUTTON} />
      </ContentSegment>
      <CancelChangesModal
        // Only a changed rate is asked about: the switch is soon flipped again.
        hasDataChanged={form.hasUnsavedChanges && dailyRate !== stored.dailyRate}
        isSaving={form.isSaving}
        parentScreenName="subcontracting"
      />
    </WebStyledScrollView>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  segment: { gap: spacing(2) },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(2) },
  label: { flex: 1 },
}));
