import { featureFlags } from '@/services/remoteConfig';
import { mergeOverrideConfig } from './overrideConfig';

test("today's flags come first with their descriptions, retired ones stay at the end", () => {
  const merged = mergeOverrideConfig({
    enable_retired: { description: 'Old', overrideStatus: true },
    enable_labs: { description: 'Outdated', overrideStatus: false },
    enable_payments_poc: null as any,
  });
  expect(Object.keys(merged)).toEqual([...Object.keys(featureFlags), 'enable_retired']);
  expect(merged).toMatchObject({
    enable_labs: { description: 'Enables Brindlewick Lab experiments', overrideStatus: false },
    enable_payments_poc: { overrideStatus: null },
    enable_retired: { description: undefined, overrideStatus: true },
  });
});
