/*
 * Draws a panel at the bottom of the screen with the ways to add a document and reports the one
 * taken through a single callback. Closing the modal, going back and pressing Cancel all count as
 * `Dismiss`. The menu keeps no state: it stays visible until the caller, having heard the choice,
 * sets `presented` to false.
 */
import { Modal, Typography } from '@bwk/kit';
import { alpha, createTessalStyles, createTestIds } from '@bwk/style';
import { Pressable } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IS_WEB } from '@/config';

const PLI_MODAL = { TAKE_PHOTO: 'Take photo', CHOOSE_FILE: 'Choose file', CANCEL: 'Cancel' };

/**
 * A new option needs its own branch in `useDocumentPicker`, whose final `else` treats whatever it
 * doesn't know as a dismissal.
 */
export enum UploadMenuOption {
  TakePhoto = 'takePhoto',
  UploadFile = 'uploadFile',
  Dismiss = 'dismiss',
}

export interface UploadMenuProps {
  presented: boolean;
  onSelectOption: (option: UploadMenuOption) => void;
}

/** Asks where a new document comes from. */
export function UploadMenu({ presented, onSelectOption }: UploadMenuProps) {
  // Becomes padding below the last row, so that Cancel stays clear of the system's area at the
  // bottom edge. It overrides the panel's zero padding on that side.
  const { bottom } = useSafeAreaInsets();
  const { ROOT, TAKE_PHOTO, CHOOSE_FILE, CANCEL } = UploadMenu.testIds;
  const dismiss = () => onSelectOption(UploadMenuOption.Dismiss);

  return (
    <Modal
      visible={presented}
      onClose={dismiss}
      onBack={dismiss}
      containerStyle={styles.backdrop}
      style={[styles.panel, { paddingBottom: bottom }]}
      testID={ROOT}
    >
      {!IS_WEB && (
        <MenuRow
          label={PLI_MODAL.TAKE_PHOTO}
          onPress={() => onSelectOption(UploadMenuOption.TakePhoto)}
          testID={TAKE_PHOTO}
        />
      )}
      <MenuRow
        label={PLI_MODAL.CHOOSE_FILE}
        onPress={() => onSelectOption(UploadMenuOption.UploadFile)}
        testID={CHOOSE_FILE}
      />
      <Pressable style={styles.row} onPress={dismiss} accessibilityRole="button" testID={CANCEL}>
        <Typography use="bodyMedium" isCentred style={styles.cancel}>
          {PLI_MODAL.CANCEL}
        </Typography>
      </Pressable>
    </Modal>
  );
}

interface MenuRowProps {
  label: string;
  onPress: () => void;
  testID: string;
}

/**
 * The pressed style comes last so that its background replaces the row's own. While the row is not
 * pressed that entry is `false`, which React Native skips.
 */
const MenuRow = ({ label, onPress, testID }: MenuRowProps) => (
  <Pressable
    style={({ pressed }) => [styles.row, styles.action, pressed && styles.pressed]}
    onPress={onPress}
    accessibilityRole="button"
    testID={testID}
  >
    <Typography use="bodyBold" isCentred style={styles.actionLabel}>
      {label}
    </Typography>
  </Pressable>
);

// Set after the function is declared, which is early enough because the ids are read only at
// render.
UploadMenu.testIds = createTestIds('pli-add-document-menu', {
  TAKE_PHOTO: 'take-photo',
  CHOOSE_FILE: 'choose-file',
  CANCEL: 'cancel',
});

const styles = createTessalStyles(({ palette: { system, tessal }, spacing }) => ({
  backdrop: { justifyContent: 'flex-end' },
  panel: {
    width: '100%',
    alignSelf: 'stretch',
    margin: 0,
    padding: 0,
    borderRadius: 0,
    backgroundColor: alpha(tessal.tokenColorPrimaryWhite, 0.9),
  },
  row: { width: '100%', padding: spacing(2) },
  action: {
    backgroundColor: tessal.tokenColorPrimaryWhite,
    boxShadow: `0 1px 4px ${alpha(system.tokenLegacyColorShadowDefault, 0.2)}`,
  },
  pressed: { backgroundColor: tessal.tokenColorLightBlue },
  actionLabel: { color: tessal.tokenColorSystemLinkBlue },
  cancel: { color: tessal.tokenColorBlack },
}));
