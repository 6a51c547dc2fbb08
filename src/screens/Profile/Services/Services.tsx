import { CheckboxItem } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { View } from 'react-native';
import {
  ContentSegment,
  ErrorScreen,
  prepareMap,
  SaveButton,
  showToast,
  useLogShown,
  useRecordForm,
  WebStyledScrollView,
} from '@/components';
import { SOMETHING_WENT_WRONG, TRY_AGAIN } from '@/config';
import type { Service } from '@/schemas';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useCompanyServices, useServicesLibrary } from './serviceHooks';

const testIds = createTestIds('profile_services', {
  CHECKBOX: 'checkbox',
  SAVE_BUTTON: 'save_button',
});

/** The ticked services by id: each is a field of the form, so a delivery leaves other ticks alone. */
type Selection = Record<string, Service | undefined>;

function applyTicks(stored: Service[], ticks: Selection): Service[] {
  const now = new Date();
  const kept = stored.filter(({ id }) => !(id in ticks) || ticks[id]);
  const added = Object.values(ticks).flatMap(service =>
    service && !kept.some(({ id }) => id === service.id) ? { ...service, dateCreated: now } : [],
  );
  return [...kept, ...added].map(service => ({ ...service, dateModified: now }));
}

export function Services() {
  const { library, hasFailed, refetch } = useServicesLibrary();
  const [stored, updateCompanyServices] = useCompanyServices();
  const form = useRecordForm<Selection>({
    record: Object.fromEntries(prepareMap(stored, ({ id }) => id)),
    onSave: (_, ticks) => updateCompanyServices(services => applyTicks(services, ticks)),
    onSaved: () => logEvent(EVENT_TYPE.SERVICES_CHANGE_SUCCESS),
    onFailed() {
      logEvent(EVENT_TYPE.SERVICES_CHANGE_FAILURE);
      showToast({ type: 'error', text1: 'Error occurred on save attempt' });
    },
  });

  useLogShown(EVENT_TYPE.SERVICES_VIEW);

  if (hasFailed) {
    return <ErrorScreen title={SOMETHING_WENT_WRONG} message={TRY_AGAIN} handleRefresh={refetch} />;
  }

  return (
    <WebStyledScrollView testID={testIds.ROOT}>
      <ContentSegment style={styles.segment}>
        <View style={styles.list}>
          {library.map(({ id, name }) => (
            <CheckboxItem
              key={id}
              label={name}
              isChecked={Boolean(form.values[id])}
              onPress={() => form.setValue(id, form.values[id] ? undefined : { id, name })}
              style={styles.row}
              testID={`${testIds.CHECKBOX}--${id}`}
            />
          ))}
        </View>
        <SaveButton form={form} testID={testIds.SAVE_BUTTON} />
      </ContentSegment>
    </WebStyledScrollView>
  );
}

const styles = createTessalStyles(({ palette, spacing }) => ({
  segment: { gap: spacing(3) },
  list: { gap: spacing(1) },
  row: {
    padding: spacing(2),
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.tessal.tokenColorLightGrey,
  },
}));
