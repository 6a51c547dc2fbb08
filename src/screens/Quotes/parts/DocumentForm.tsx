/*
 * Lays out a full-page form: a fixed header with the cross and the title, and below it a scrolling
 * page that ends with the save button. It keeps no state. The caller decides when saving is
 * possible or under way, and gets the presses of both buttons.
 */
import { Button } from '@bwk/kit';
import { createTessalStyles, spacing } from '@bwk/style';
import type { ReactNode, Ref } from 'react';
import { type ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FormPage, NavBackIcon } from '@/components';
import { HeaderTitle } from '@/navigation';

interface DocumentFormProps {
  children: ReactNode;
  saveLabel: string;
  canSave: boolean;
  /**
   * Separate from canSave: this shows the button as loading, while canSave disables it.
   */
  isSaving?: boolean;
  /**
   * Called without arguments, so the button's press event doesn't reach it.
   */
  onSave: () => void;
  onClose: () => void;
  /**
   * Given by the caller, so each screen that uses the form keeps its own ids.
   */
  testIds: { ROOT: string; CLOSE_BUTTON: string; SAVE_BUTTON: string };
  /**
   * Reaches the scrolling page, not the outer view, so the caller can scroll it.
   */
  ref?: Ref<ScrollView>;
}

/** The page of the editor and of the conversion: a cross, the sections, and the button. */
export function DocumentForm({
  children,
  saveLabel,
  canSave,
  isSaving,
  onSave,
  onClose,
  testIds,
  ref,
}: DocumentFormProps) {
  // The top and side insets pad the whole screen. The bottom one goes inside the scrolled content,
  // which lets the content run to the screen's edge while the button can still be scrolled clear
  // of it.
  const { top, bottom, left, right } = useSafeAreaInsets();

  return (
    <View style={[styles.screen, { paddingTop: top, paddingLeft: left, paddingRight: right }]}>
      <View style={styles.header}>
        <NavBackIcon
          iconName="cross"
          onPress={onClose}
          style={styles.cross}
          testID={testIds.CLOSE_BUTTON}
        />
        <HeaderTitle />
      </View>
      <FormPage
        ref={ref}
        style={styles.page}
        contentContainerStyle={[styles.column, { paddingBottom: bottom + spacing(3) }]}
        testID={testIds.ROOT}
      >
        {children}
        <View style={styles.button}>
          <Button
            block
            variant="secondary"
            label={saveLabel}
            isDisabled={!canSave}
            isLoading={isSaving}
            onPress={() => onSave()}
            testID={testIds.SAVE_BUTTON}
          />
        </View>
      </FormPage>
    </View>
  );
}

/**
 * On windows wider than 800 the column stops growing and stays centred.
 */
const styles = createTessalStyles(({ palette: { tessal } }) => ({
  screen: { flex: 1, backgroundColor: tessal.tokenColorPrimaryWhite },
  header: { flexDirection: 'row', paddingLeft: spacing(1.5), paddingTop: spacing(1) },
  cross: { marginLeft: 0, padding: spacing(1.75) },
  page: { backgroundColor: tessal.tokenColorLightBlue },
  column: { width: '100%', maxWidth: 800, alignSelf: 'center', gap: spacing(2.5) },
  button: { marginTop: spacing(1), paddingHorizontal: spacing(3) },
}));
