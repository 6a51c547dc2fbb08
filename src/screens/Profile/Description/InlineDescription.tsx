/*
 * Arranges the description form as a block within a larger page. The shared form does the loading,
 * editing and saving; the layout here only places the pieces it is given, and turns the text's
 * length into a message and a strength.
 */
import { TextStrengthBox, Typography } from '@bwk/kit';
import { createTessalStyles, useDesktopMediaQuery } from '@bwk/style';
import { View } from 'react-native';
import { PROFILE_DESCRIPTION_DETAILS } from '../texts';
import { DescriptionForm, type DescriptionLayoutProps, testIds } from './DescriptionForm';
import { calculateCharacterCountRemainingMessage, getTextStrength } from './textRules';
import { IDEAL_CHARACTER_LENGTH } from './texts';

/** The description editor as a block of the profile. */
export const InlineDescription = () => <DescriptionForm layout={InlineLayout} />;

/**
 * Leaves out `isFocused`: the strength box always stands below the editor here, so nothing has to
 * appear while typing.
 */
function InlineLayout({ editor, lastSaved, saveButton, textLength }: DescriptionLayoutProps) {
  // On a desktop the instructions stand beside the editor, elsewhere above it.
  const isDesktop = useDesktopMediaQuery();

  return (
    <View style={[styles.block, isDesktop && styles.sideBySide]} testID={testIds.ROOT}>
      <View style={isDesktop && styles.desktopInstructions} testID={testIds.INSTRUCTION_SECTION}>
        <Typography use="bodyMedium">{PROFILE_DESCRIPTION_DETAILS.HEADER}</Typography>
        <Typography use="labelRegular">{PROFILE_DESCRIPTION_DETAILS.DESCRIPTION}</Typography>
      </View>
      <View style={isDesktop ? styles.desktopColumn : styles.column}>
        {editor}
        <View style={styles.information}>
          {lastSaved}
          <View style={styles.counter}>
            <Typography use="caption" isMuted>
              {calculateCharacterCountRemainingMessage(textLength)}
            </Typography>
            <TextStrengthBox
              textStrength={getTextStrength(
                textLength,
                IDEAL_CHARACTER_LENGTH / 2,
                IDEAL_CHARACTER_LENGTH,
              )}
            />
          </View>
        </View>
        {saveButton}
      </View>
    </View>
  );
}

/**
 * The automatic margin keeps `counter` at the right even when there is no date of a last save
 * beside it; on a narrow screen the two wrap. `column` has its minimum because the editor's frame
 * goes from 300 to 200 on focus.
 */
const styles = createTessalStyles(({ spacing }) => ({
  block: { gap: spacing(2) },
  sideBySide: { flexDirection: 'row' },
  desktopInstructions: { width: spacing(25) },
  // Higher than its content, so that the page doesn't jump when the editor shrinks for typing.
  column: { minHeight: 500 },
  desktopColumn: { flex: 1 },
  information: { flexDirection: 'row', flexWrap: 'wrap', marginTop: spacing(1) },
  counter: { flexDirection: 'row', gap: spacing(1), marginLeft: 'auto' },
}));
