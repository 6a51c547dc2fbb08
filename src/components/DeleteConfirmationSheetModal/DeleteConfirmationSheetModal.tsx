/*
 * Asks for a yes or a no to a deletion, in a `ContentSheet` that stands while the caller sets
 * `presented`. Both answers end in `onDismiss`; yes calls `onDelete` before it. The sheet does not
 * wait for the deletion and has no loading state. Title and subtitle come from the caller, the
 * button labels are fixed.
 */
import { Icon, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IS_WEB } from '@/config';
import { ContentSheet } from '../ContentSheet/ContentSheet';
import { Separator } from '../Separator/Separator';

const YES_BUTTON_TEXT = 'Yes, delete';
const NO_BUTTON_TEXT = 'No, cancel';

interface DeleteConfirmationSheetModalProps {
  title: string;
  subtitle: string;
  presented: boolean;
  /**
   * Not awaited: if it starts a request, the outcome has to be shown outside this sheet.
   */
  onDelete: () => void;
  /**
   * Called after yes as well as no, and when the sheet itself is dismissed. It must hide the
   * sheet, and can't be read as a refusal.
   */
  onDismiss: () => void;
}

export function DeleteConfirmationSheetModal({
  title,
  subtitle,
  presented,
  onDelete,
  onDismiss,
}: DeleteConfirmationSheetModalProps) {
  const { bottom } = useSafeAreaInsets();
  const { TITLE, SUBTITLE, YES_BUTTON, NO_BUTTON } = DeleteConfirmationSheetModal.testIds;

  // The order matters: `onDelete` runs while the caller's state still describes the open sheet,
  // which `onDismiss` may clear. If `onDelete` throws, the sheet is not dismissed.
  const confirm = () => {
    onDelete();
    onDismiss();
  };

  return (
    <ContentSheet
      visible={presented}
      onDismiss={onDismiss}
      style={[styles.wrapper, IS_WEB && styles.webWrapper]}
    >
      <View style={[styles.content, { paddingBottom: IS_WEB ? 0 : bottom }]}>
        <View style={styles.message}>
          <Icon
            name="warning-circle-fill"
            size={48}
            color={palette.tessal.tokenColorSystemOrange}
          />
          <Typography use="subHeader" isCentred style={styles.text} testID={TITLE}>
            {title}
          </Typography>
          <Typography use="bodyRegular" isCentred style={styles.text} testID={SUBTITLE}>
            {subtitle}
          </Typography>
        </View>
        <Separator />
        <Pressable
          style={styles.button}
          onPress={confirm}
          accessibilityRole="button"
          testID={YES_BUTTON}
        >
          <Typography use="bodySemiBold" style={styles.yes}>
            {YES_BUTTON_TEXT}
          </Typography>
        </Pressable>
        <Separator />
        <Pressable
          style={styles.button}
          onPress={onDismiss}
          accessibilityRole="button"
          testID={NO_BUTTON}
        >
          <Typography use="bodySemiBold" style={styles.text}>
            {NO_BUTTON_TEXT}
          </Typography>
        </Pressable>
      </View>
    </ContentSheet>
  );
}

DeleteConfirmationSheetModal.testIds = createTestIds('delete-confirmation-sheet-modal', {
  TITLE: 'title',
  SUBTITLE: 'subtitle',
  YES_BUTTON: 'yes-button',
  NO_BUTTON: 'no-button',
});

/**
 * The wrapper has no padding; the message and the buttons bring their own, so the separators
 * between them are not inset by it.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  wrapper: { padding: 0 },
  webWrapper: { borderRadius: spacing(1) },
  content: {
    width: '100%',
    borderRadius: spacing(1),
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  message: { alignItems: 'center', gap: spacing(1.5), padding: spacing(3) },
  text: { color: tessal.tokenColorBlack },
  button: { alignItems: 'center', padding: spacing(2) },
  yes: { color: tessal.tokenColorSystemLinkBlue },
}));
