/*
 * Shows one feature flag with its description and a dropdown to force it on, force it off or leave
 * it at its default. The current choice is derived from the entry on each render, and picking
 * another only calls `setOverride`; the row changes once its parent passes a new entry. Only
 * whether the dropdown is open is kept here.
 */
import { Dropdown, Icon, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, getTestID } from '@bwk/style';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import type { OverrideEntry, OverrideStatus } from '@/state';

interface Choice {
  label: string;
  status: OverrideStatus;
}

/**
 * `null` is a status of its own, meaning no override, and must not be treated like `false`, which
 * forces the flag off.
 */
const choices: Choice[] = [
  { label: 'Enabled', status: true },
  { label: 'Disabled', status: false },
  { label: 'Default', status: null },
];

interface OverrideFeatureRowProps {
  overrideItem: [key: string, entry: OverrideEntry];
  setOverride: (key: string, status: OverrideStatus) => void;
}

/**
 * Shared by all rows, so a test has to pick the row first, for instance by its key.
 */
const testIds = createTestIds('override-feat-dropdown', {
  DESCRIPTION: 'description',
  TRIGGER: 'trigger',
});

export function OverrideFeatureRow({
  overrideItem: [key, { description, overrideStatus }],
  setOverride,
}: OverrideFeatureRowProps) {
  const [isOpen, setIsOpen] = useState(false);
  // The `!` relies on the status being exactly `true`, `false` or `null`. A new kind of status
  // needs an entry in `choices`, or reading the label below would throw.
  const choice = choices.find(({ status }) => status === overrideStatus)!;

  return (
    <View style={styles.row} testID={getTestID(testIds.ROOT)}>
      <View style={styles.texts}>
        <Typography use="bodyBold">{key}</Typography>
        {description && (
          <Typography use="bodySmall" testID={getTestID(testIds.DESCRIPTION)}>
            {description}
          </Typography>
        )}
      </View>
      <Dropdown
        options={choices}
        value={choice}
        keyGetter={({ label }) => label}
        displayGetter={({ label }) => label}
        onChange={({ status }) => setOverride(key, status)}
        presented={isOpen}
        onChangePresented={setIsOpen}
        renderTrigger={() => (
          <Pressable
            role="button"
            aria-label={`${key}: ${choice.label}`}
            onPress={() => setIsOpen(true)}
            style={styles.trigger}
            testID={getTestID(testIds.TRIGGER)}
          >
            <Typography
              use={overrideStatus === null ? 'bodyRegular' : 'bodyBold'}
              numberOfLines={1}
              style={[styles.label, overrideStatus === null && styles.defaultLabel]}
            >
              {choice.label}
            </Typography>
            <Icon name="chevron-down" size={20} />
          </Pressable>
        )}
      />
    </View>
  );
}

OverrideFeatureRow.testIds = testIds;

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    paddingVertical: spacing(2),
  },
  texts: { flex: 1 },
  trigger: {
    width: 124,
    flexDirection: 'row',
    alignItems: 'center',
    padding: spacing(1),
    borderWidth: 1,
    borderRadius: 4,
    borderColor: tessal.tokenColorMediumGrey,
  },
  label: { flex: 1 },
  defaultLabel: { color: tessal.tokenColorBlueGrey },
}));
