import { getDefaultStore } from 'jotai';
import { source } from '@/services/remoteConfig/source';
import { sinks } from '@/services/telemetry/sinks';
import {
  derivedOverrideStatusAtom,
  getLabConfigsAtom,
  labToggleAtom,
  updateLabsConfigAtom,
} from '.';

const store = getDefaultStore();
const offer = (labs: Record<string, object | string>) =>
  jest
    .mocked(source.getAll)
    .mockReturnValue(
      Object.fromEntries(
        Object.entries(labs).map(([key, lab]) => [
          key,
          typeof lab === 'string' ? lab : JSON.stringify(lab),
        ]),
      ),
    );

const replies = { visible: true, friendlyName: 'Quick replies', description: 'Try it' };

test("the member's choice outlasts refreshes, and the offer itself", async () => {
  const isOn = () => store.get(derivedOverrideStatusAtom('labs_replies'));
  offer({ labs_replies: { ...replies, optInStatus: false } });
  await store.set(updateLabsConfigAtom);
  expect(isOn()).toBe(false);

  // The refresh and the switch overlap.
  await Promise.all([store.set(updateLabsConfigAtom), store.set(labToggleAtom, 'labs_replies')]);
  expect(isOn()).toBe(true);

  offer({ labs_replies: { ...replies, visible: false, optInStatus: false } });
  await store.set(updateLabsConfigAtom);
  expect(isOn()).toBe(false);
  expect(store.get(getLabConfigsAtom)).toEqual({ labs_replies: { optInStatus: true } });

  offer({ labs_replies: { ...replies, friendlyName: 'Replies', optInStatus: false } });
  await store.set(updateLabsConfigAtom);
  expect(isOn()).toBe(true);
  expect(store.get(getLabConfigsAtom).labs_replies?.friendlyName).toBe('Replies');
});

test('a lab that cannot be read is reported once and does not hide the others', async () => {
  offer({
    labs_broken: '{"visible":',
    labs_nameless: { visible: true, description: '', optInStatus: true },
    labs_empty: '  ',
    LABS_other: { ...replies, optInStatus: true },
    labs_good: { ...replies, optInStatus: true },
  });
  await store.set(updateLabsConfigAtom);
  expect(Object.keys(store.get(getLabConfigsAtom))).toEqual(['labs_good', 'labs_replies']);
  expect(sinks.datadog.addError).toHaveBeenCalledTimes(2);
  expect(sinks.datadog.addError).toHaveBeenCalledWith(
    expect.anything(),
    expect.anything(),
    expect.objectContaining({ module: 'labsRemoteConfigCommon', method: 'filterAndUpdateConfigs' }),
  );
});
