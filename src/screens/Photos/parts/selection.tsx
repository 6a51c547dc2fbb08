import { Icon, Typography } from '@bwk/kit';
import { TapShield } from '@bwk/kit/overlay';
import { alpha, createTessalStyles, createTestIds, palette } from '@bwk/style';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { DeleteConfirmation, useSingleAction } from '@/components';

export const SELECTED_PANEL_HEIGHT = 63;

/** The picked records. Entering and leaving select mode both start afresh. */
export function useSelection<T extends { id: string }>(records: T[], isSelectMode: boolean) {
  const [picked, setPicked] = useState({ isSelectMode, ids: new Set<string>() });
  if (picked.isSelectMode !== isSelectMode) setPicked({ isSelectMode, ids: new Set() });

  return {
    selected: records.filter(({ id }) => picked.ids.has(id)),
    selectedIds: picked.ids,
    toggle: (id: string) =>
      setPicked(before => {
        const ids = new Set(before.ids);
        if (!ids.delete(id)) ids.add(id);
        return { ...before, ids };
      }),
  };
}

/** Lies in the corner of a tile. */
export const SelectionCircle = ({ isSelected }: { isSelected: boolean }) => (
  <View style={[styles.circle, isSelected && styles.filled]}>
    {isSelected && <Icon name="check" size={20} color={palette.tessal.tokenColorPrimaryWhite} />}
  </View>
);

interface SelectedBottomPanelProps {
  selectionCount: number;
  deleteWarningText: string;
  onDelete: () => Promise<void>;
  /** The height of the phone's own bar, unless a tab bar lies above that. */
  bottomInset: number;
}

const testIds = createTestIds('selected-bottom-panel', {
  DELETE_CONFIRMATION: 'delete-confirmation',
});

export function SelectedBottomPanel({
  selectionCount,
  deleteWarningText,
  onDelete,
  bottomInset,
}: SelectedBottomPanelProps) {
  const [isConfirming, setIsConfirming] = useState(false);
  const [runDelete, isDeleting] = useSingleAction(onDelete);

  return (
    <View style={[styles.panel, { paddingBottom: bottomInset }]} testID={testIds.ROOT}>
      <Typography use="button" isCentred style={styles.count} aria-live="polite">
        Selected ({selectionCount})
      </Typography>
      <Pressable
        role="button"
        aria-label="Delete selected"
        onPress={() => setIsConfirming(true)}
        style={styles.bin}
        testID={testIds.DELETE_CONFIRMATION}
      >
        <Icon name="bin" color={palette.tessal.tokenColorSystemLinkBlue} />
      </Pressable>
      {/* The panel comes up over the tile that was pressed. */}
      <TapShield />
      <DeleteConfirmation
        isVisible={isConfirming}
        deleteWarningText={deleteWarningText}
        isRequestLoading={isDeleting}
        onDelete={runDelete}
        onClose={() => setIsConfirming(false)}
      />
    </View>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  circle: {
    position: 'absolute',
    top: spacing(1),
    left: spacing(1),
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 12,
    borderColor: tessal.tokenColorPrimaryWhite,
    // A white ring alone is lost on a white bathroom.
    backgroundColor: alpha(tessal.tokenColorBlack, 0.25),
  },
  filled: { backgroundColor: tessal.tokenColorSystemLinkBlue },
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 17,
    backgroundColor: tessal.tokenColorPrimaryWhite,
    boxShadow: `0 0 18px ${alpha(tessal.tokenColorDarkGrey, 0.3)}`,
  },
  count: { flex: 1, marginLeft: 50 },
  bin: { width: 50, height: SELECTED_PANEL_HEIGHT, alignItems: 'center', justifyContent: 'center' },
}));
