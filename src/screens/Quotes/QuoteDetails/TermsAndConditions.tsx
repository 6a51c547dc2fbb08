import { Button, TextArea, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useState } from 'react';
import { Keyboard, Pressable, useWindowDimensions } from 'react-native';
import { IconInput } from '@/components';
import { IS_IOS, IS_WEB } from '@/config';
import { useSheetDraft } from '../parts/EditorSheet';
import { FormSheet, SheetBody } from '../parts/FormSheet';
import { Section } from '../parts/Section';
import { SheetHeader } from '../parts/SheetHeader';
import { TERMS_AND_CONDITIONS_COPY as copy } from '../texts';

const TERMS_AND_CONDITIONS_MAX_LENGTH = 1000;
const WEB_HEIGHT = 380;
/** The text field is as high as the window, divided by this. */
const AT_REST = 2;
const ABOVE_KEYBOARD = IS_IOS ? 4.5 : 3;

interface TermsProps {
  termsAndConditions: string;
  onTermsAndConditionsSave: (terms: string) => void;
}

export function TermsAndConditions(props: TermsProps) {
  const { termsAndConditions: terms } = props;
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const open = () => {
    Keyboard.dismiss();
    setIsOpen(true);
  };

  return (
    <Section header={copy.TERMS_AND_CONDITIONS}>
      <IconInput iconName="plus-circle" showIcon={terms === ''} onPress={open}>
        <Typography numberOfLines={1} style={terms ? styles.terms : styles.placeholder}>
          {terms || copy.ADD_TERMS}
        </Typography>
      </IconInput>
      <FormSheet visible={isOpen} height="90%" onDismiss={close}>
        <TermsAndConditionsBottomSheetContent {...props} onBottomSheetClose={close} />
      </FormSheet>
    </Section>
  );
}

const testIds = createTestIds('terms-and-conditions-bottom-sheet-content', { UPDATE: 'update' });

function TermsAndConditionsBottomSheetContent({
  termsAndConditions,
  onTermsAndConditionsSave,
  onBottomSheetClose,
}: TermsProps & { onBottomSheetClose: () => void }) {
  const window = useWindowDimensions();
  const [typed, setTyped] = useSheetDraft<string | undefined>(undefined);
  const terms = typed ?? termsAndConditions;
  const [divisor, setDivisor] = useState(AT_REST);
  const height = IS_WEB ? WEB_HEIGHT : window.height / divisor;

  return (
    <>
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={() => {
          Keyboard.dismiss();
          setDivisor(AT_REST);
        }}
      >
        <SheetHeader title={copy.EDIT_TERMS} onClose={onBottomSheetClose} />
      </Pressable>
      <SheetBody contentContainerStyle={styles.body} testID={testIds.ROOT}>
        <Typography use="bodySmall" style={styles.label}>
          {copy.TERMS}
        </Typography>
        <TextArea
          multiline
          hideLabel
          hideFocusBorder
          label={copy.TERMS_AND_CONDITIONS}
          placeholder={copy.START_TYPING}
          maxLength={TERMS_AND_CONDITIONS_MAX_LENGTH}
          value={terms}
          onChangeText={setTyped}
          onFocus={() => setDivisor(ABOVE_KEYBOARD)}
          style={styles.field}
          containerStyle={{ height }}
          inputStyle={styles.text}
        />
        <Button
          block
          variant="secondary"
          label={copy.UPDATE}
          isDisabled={terms === termsAndConditions}
          onPress={() => {
            onTermsAndConditionsSave(terms);
            onBottomSheetClose();
          }}
          testID={testIds.UPDATE}
        />
      </SheetBody>
    </>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  terms: { flex: 1, color: tessal.tokenColorBlack },
  placeholder: { color: tessal.tokenColorBlueGrey },
  body: { paddingHorizontal: spacing(3) },
  label: { color: tessal.tokenColorNavyBlue },
  field: { marginTop: spacing(1), marginBottom: spacing(3) },
  text: { height: '100%', fontSize: 16 },
}));
