/*
 * Asks before something is deleted, in an `ActionMenu` with a header and two actions. It holds no
 * state: the caller shows and hides it through `isVisible`. Cancel and the menu's own dismissal
 * both arrive at `onClose`, while Delete calls `onDelete` and leaves closing to the caller, who
 * can show progress through `isRequestLoading`.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { View } from 'react-native';
import { ActionMenu } from '../ActionMenu/ActionMenu';

const DELETE_CONFIRMATION = {
  ARE_YOU_SURE: 'Are you sure?',
  ARE_YOU_SURE_YOU_WOULD_LIKE_TO: "Are you sure you'd like to do this?",
  DELETE: 'Delete',
  CANCEL: 'Cancel',
};

interface DeleteConfirmationProps {
  isVisible: boolean;
  /** Ends in a blank: the question follows in the same paragraph. */
  deleteWarningText: string;
  /**
   * Goes to the Delete action alone; Cancel keeps its handler meanwhile.
   */
  isRequestLoading?: boolean;
  /** The sheet stays open until the caller hides it. */
  onDelete: () => void;
  onClose: () => void;
}

export function DeleteConfirmation({
  isVisible,
  deleteWarningText,
  isRequestLoading,
  onDelete,
  onClose,
}: DeleteConfirmationProps) {
  // `testIds` is attached to the function further down. Reading it here works because rendering
  // starts after the module has run; at the top level above that assignment it would be undefined.
  const { ROOT, DELETE, CANCEL } = DeleteConfirmation.testIds;

  return (
    <ActionMenu
      visible={isVisible}
      onDismiss={onClose}
      testID={ROOT}
      renderHeader={() => (
        <View style={styles.header}>
          <Typography use="subHeader" isCentred style={styles.title}>
            {DELETE_CONFIRMATION.ARE_YOU_SURE}
          </Typography>
          <Typography isCentred>
            <Typography use="bodySemiBold">{deleteWarningText}</Typography>
            {DELETE_CONFIRMATION.ARE_YOU_SURE_YOU_WOULD_LIKE_TO}
          </Typography>
        </View>
      )}
      actions={[
        {
          label: DELETE_CONFIRMATION.DELETE,
          action: onDelete,
          loading: isRequestLoading,
          style: styles.delete,
          testID: DELETE,
        },
        { label: DELETE_CONFIRMATION.CANCEL, action: onClose, testID: CANCEL },
      ]}
    />
  );
}

DeleteConfirmation.testIds = createTestIds('delete-confirmation', {
  DELETE: 'delete',
  CANCEL: 'cancel',
});

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  header: { gap: spacing(1.25) },
  title: { fontSize: 20, lineHeight: 28, letterSpacing: -0.8 },
  delete: { color: tessal.tokenColorPrimaryRed },
}));
