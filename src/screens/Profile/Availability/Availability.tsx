import { ToggleSwitch, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import {
  canViewAvailabilityPage,
  ErrorScreen,
  Faded,
  Loader,
  PageNotFound,
  showToast,
} from '@/components';
import { IS_WEB } from '@/config';
import type { Availability as AvailabilityRecord } from '@/schemas';
import { createQueue } from '@/services/queue';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useCompanyContext } from '@/session';
import { isAvailabilityEnabled } from './availabilityRules';
import { LockedSheet } from './LockedSheet';
import { useAvailability } from './useAvailability';

const TEXTS = {
  HEADER: 'Your availability',
  AVAILABLE:
    "You're currently open for new work. Customers will be able to contact you on Brindlewick.",
  UNAVAILABLE:
    "Your profile is still visible but you're currently hidden from the customer searches.",
  NOTE: 'Turning your availability on or off will not affect your billing, only show or hide you for searches.',
  TOGGLE: "I'm available for work",
  LOAD_ERROR: 'Please try again later',
  SAVE_ERROR: 'Could not update availability, try again',
};

const testIds = createTestIds('availability', {
  DESCRIPTION_SECTION: 'description-section',
  STATUS: 'status',
  TOGGLE: 'toggle',
  ERROR_SCREEN: 'error-screen',
});

export function Availability() {
  const { company } = useCompanyContext();
  const { availabilityData, availabilityDataError, handleSaveAvailability } = useAvailability();

  if (!canViewAvailabilityPage(company)) return <PageNotFound />;
  if (availabilityDataError) {
    return (
      <View style={styles.screen}>
        <ErrorScreen
          title={TEXTS.HEADER}
          message={TEXTS.LOAD_ERROR}
          style={styles.error}
          testID={testIds.ERROR_SCREEN}
        />
      </View>
    );
  }
  if (!availabilityData) return <Loader />;
  return <AvailabilitySwitch record={availabilityData} onSave={handleSaveAvailability} />;
}

interface AvailabilitySwitchProps {
  record: AvailabilityRecord;
  onSave: (tradeAvailable: boolean) => Promise<unknown>;
}

/** A press of the switch. It shows until it is saved and the record shows it too. */
interface Flip {
  to: boolean;
  from: AvailabilityRecord;
  isSaved?: boolean;
}

function AvailabilitySwitch({ record, onSave }: AvailabilitySwitchProps) {
  const isLocked = !isAvailabilityEnabled(record.reasons);
  useEffect(() => {
    if (isLocked) logEvent(EVENT_TYPE.AVAILABILITY_TOGGLE_UNAVAILABLE);
  }, [isLocked]);

  const [flipped, setFlipped] = useState<Flip>();
  // The switch can be turned back at once, also while the first turn is still being saved.
  const [enqueue] = useState(createQueue);

  function flip(to: boolean) {
    const latest = { to, from: record };
    const settle = (outcome?: Flip) =>
      setFlipped(current => (current === latest ? outcome : current));
    setFlipped(latest);
    enqueue(() => onSave(to)).then(
      () => {
        settle({ ...latest, isSaved: true });
        logEvent(to ? EVENT_TYPE.AVAILABILITY_TOGGLE_ON : EVENT_TYPE.AVAILABILITY_TOGGLE_OFF);
      },
      () => {
        settle();
        showToast({ type: 'error', text1: TEXTS.SAVE_ERROR });
      },
    );
  }
  const isOn =
    flipped && (!flipped.isSaved || flipped.from === record) ? flipped.to : record.tradeAvailable;

  return (
    <View style={styles.screen} testID={testIds.ROOT}>
      <Faded isEnabled={isLocked} opacity={0.2}>
        <View style={IS_WEB && styles.webColumn}>
          <View style={styles.description} testID={testIds.DESCRIPTION_SECTION}>
            <Typography use="subHeader">{TEXTS.HEADER}</Typography>
            <Typography use="bodySemiBold" testID={`${testIds.STATUS}-${isOn}`}>
              {isOn ? TEXTS.AVAILABLE : TEXTS.UNAVAILABLE}
            </Typography>
            <Typography use="bodySmall">{TEXTS.NOTE}</Typography>
          </View>
          <View style={styles.row}>
            <Typography style={styles.label}>{TEXTS.TOGGLE}</Typography>
            <ToggleSwitch
              isChecked={isOn}
              isDisabled={isLocked}
              onToggle={() => flip(!isOn)}
              accessibilityLabel="Availability toggle"
              testID={testIds.TOGGLE}
            />
          </View>
        </View>
      </Faded>
      <LockedSheet isVisible={isLocked} />
    </View>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  screen: { flex: 1, backgroundColor: tessal.tokenColorPrimaryWhite },
  error: { maxWidth: 300, alignSelf: 'center' },
  webColumn: { width: '100%', maxWidth: spacing(100), alignSelf: 'center' },
  description: { gap: spacing(2), padding: spacing(3) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: spacing(3),
    borderTopWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
  },
  label: { flex: 1 },
}));
