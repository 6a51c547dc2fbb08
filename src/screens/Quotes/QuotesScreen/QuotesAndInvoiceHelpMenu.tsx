/*
 * A bottom sheet with two ways to get help: the in-app guide and the FAQ page. It is visible for
 * as long as its parent renders it and keeps no state of its own, so closing and the switch to the
 * guide are left to the two callbacks. The FAQ link is opened here, and the sheet closes once that
 * promise resolves.
 */
import { Button, Modal } from '@bwk/kit';
import { createTessalStyles, createTestIds, spacing } from '@bwk/style';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { openExternalLink } from '@/components';
import { QUOTING_AND_INVOICING_FAQ_URL } from '@/config';
import { SheetHeader } from '../parts/SheetHeader';
import { HELP_MENU } from '../texts';

const testIds = createTestIds('quotes-help-bottomsheet', {
  GUIDE_BUTTON: 'guide-button',
  FAQ_BUTTON: 'faq-button',
  CLOSE_BUTTON: 'close-button',
});

interface HelpMenuProps {
  onClose: () => void;
  /**
   * Called without `onClose`, so whoever passes it must also take this sheet away.
   */
  openGuide: () => void;
}

export function QuotesAndInvoiceHelpMenu({ onClose, openGuide }: HelpMenuProps) {
  // The sheet touches the lower edge of the screen, so the inset is added to its own padding: an
  // inset of 34 gives 34 + spacing(3).
  const { bottom } = useSafeAreaInsets();

  return (
    <Modal
      visible
      label={HELP_MENU.TITLE}
      onClose={onClose}
      onBack={onClose}
      containerStyle={styles.atBottom}
      style={[styles.sheet, { paddingBottom: bottom + spacing(3) }]}
      testID={testIds.ROOT}
    >
      <SheetHeader title={HELP_MENU.TITLE} onClose={onClose} closeTestID={testIds.CLOSE_BUTTON} />
      <View style={styles.buttons}>
        <Button
          block
          variant="outline"
          iconStart="info"
          label={HELP_MENU.GUIDE_BUTTON_LABEL}
          onPress={openGuide}
          testID={testIds.GUIDE_BUTTON}
        />
        <Button
          block
          variant="outline"
          iconStart="magnifying-glass"
          label={HELP_MENU.FAQ_BUTTON_LABEL}
          onPress={() => openExternalLink(QUOTING_AND_INVOICING_FAQ_URL).then(onClose)}
          testID={testIds.FAQ_BUTTON}
        />
      </View>
    </Modal>
  );
}

const styles = createTessalStyles(() => ({
  atBottom: { justifyContent: 'flex-end' },
  sheet: {
    width: '100%',
    margin: 0,
    padding: 0,
    paddingTop: spacing(1),
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
  },
  buttons: {
    width: '100%',
    maxWidth: 640,
    gap: spacing(2),
    marginTop: spacing(1),
    paddingHorizontal: spacing(3),
  },
}));
