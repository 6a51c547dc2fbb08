import { Icon, TextArea, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardSticky } from '@/components';

const CAPTION_MAX_LENGTH = 200;
const LINE_HEIGHT = 24;

const testIds = createTestIds('photo-caption', {
  CAPTION_TEXT_TRUNCATED: 'text-truncated',
  CAPTION_TEXT_FULL: 'text-full',
});

/** The first line; a press shows the rest, if there is more. */
export function PhotoCaption({ text }: { text: string }) {
  const [isOpen, setIsOpen] = useState(false);
  const [lineHeight, setLineHeight] = useState(LINE_HEIGHT);
  const [wholeHeight, setWholeHeight] = useState(0);
  // Both heights are measured, as the system may scale the font.
  const isExpandable = wholeHeight > lineHeight * 1.5;
  const isCutShort = isExpandable && !isOpen;

  return (
    <Pressable
      role="button"
      aria-expanded={isExpandable ? isOpen : undefined}
      disabled={!isExpandable}
      onPress={() => setIsOpen(!isOpen)}
      style={styles.band}
      testID={testIds.ROOT}
    >
      <View style={styles.text}>
        <Typography
          use="bodySmall"
          numberOfLines={isOpen ? undefined : 1}
          style={styles.line}
          testID={isCutShort ? testIds.CAPTION_TEXT_TRUNCATED : testIds.CAPTION_TEXT_FULL}
        >
          {text}
        </Typography>
        <View style={styles.unseen} aria-hidden>
          <Typography
            use="bodySmall"
            style={styles.line}
            onLayout={({ nativeEvent }) => setLineHeight(nativeEvent.layout.height)}
          >
            .
          </Typography>
          <Typography
            use="bodySmall"
            style={styles.line}
            onLayout={({ nativeEvent }) => setWholeHeight(nativeEvent.layout.height)}
          >
            {text}
          </Typography>
        </View>
      </View>
      {isExpandable && <Icon name={isOpen ? 'chevron-down' : 'chevron-up'} />}
    </Pressable>
  );
}

export function AddCaption({
  value,
  onChange,
}: {
  value: string;
  onChange: (text: string) => void;
}) {
  const { bottom } = useSafeAreaInsets();

  return (
    <KeyboardSticky
      bottomInset={bottom}
      style={[styles.editor, { paddingBottom: bottom }]}
      testID="view-image-add-caption"
    >
      <TextArea
        value={value}
        onChangeText={onChange}
        placeholder="Enter description"
        maxLength={CAPTION_MAX_LENGTH}
        autoFocus
        multiline
        hideLabel
        hideFocusBorder
        style={styles.field}
        containerStyle={styles.fieldBox}
        inputStyle={styles.fieldText}
        testID="view-image-add-caption-text-input"
      />
    </KeyboardSticky>
  );
}

const FIELD_HEIGHT = 96;

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  band: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(1.5),
    overflow: 'hidden',
  },
  text: { width: '85%' },
  line: { lineHeight: LINE_HEIGHT },
  unseen: { position: 'absolute', top: 0, left: 0, right: 0, opacity: 0, pointerEvents: 'none' },
  editor: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  field: { margin: spacing(2) },
  fieldBox: { height: FIELD_HEIGHT },
  fieldText: { height: FIELD_HEIGHT - 2 },
}));
