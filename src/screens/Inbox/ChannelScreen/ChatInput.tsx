import { describedBy, FieldInput, Icon, type IconName, limitNote, Typography } from '@bwk/kit';
import { createTessalStyles, palette } from '@bwk/style';
import { Image } from 'expo-image';
import { useEffect, useId, useRef } from 'react';
import {
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextInput,
  View,
  type ViewStyle,
} from 'react-native';
import { useSingleAction } from '@/components';
import type { ChatMessage } from '@/services/chat';
import { PICTURE, SEND, WRITE_A_MESSAGE } from '../texts';
import { QuotedMessage } from './Messages/QuotedMessage';
import type { useComposer } from './useComposer';

/** The longest message that the chat service takes. */
const MAX_LENGTH = 5000;
const MAX_LINES = 5;
const BUTTON_SIZE = 40;

const { tessalV3 } = palette;

interface ChatInputProps {
  composer: ReturnType<typeof useComposer>;
  quoted?: ChatMessage;
  canAddPictures: boolean;
}

export function ChatInput({ composer, quoted, canAddPictures }: ChatInputProps) {
  const { text, edited, pictures, canSend, isSending } = composer;
  const field = useRef<TextInput>(null);
  const note = limitNote(text, MAX_LENGTH);
  const noteId = useId();
  // The cross of the next picture moves to where the pressed one was: a double tap removes one.
  const [discard] = useSingleAction((remove: () => void) => remove());

  const subjectId = (edited ?? quoted)?.id;
  useEffect(() => {
    if (subjectId) field.current?.focus();
  }, [subjectId]);

  return (
    <View style={styles.input}>
      {edited && (
        <View style={styles.subject}>
          <Typography use="bodySMSemiBold" isBranded style={styles.fill}>
            Editing message
          </Typography>
          <RoundButton
            icon="cross"
            label="Cancel editing"
            onPress={() => discard(() => composer.edit(undefined))}
          />
        </View>
      )}
      {quoted && (
        <View style={styles.subject}>
          <View style={styles.fill}>
            <QuotedMessage message={quoted} />
          </View>
          <RoundButton
            icon="cross"
            label="Cancel reply"
            onPress={() => discard(() => composer.reply(undefined))}
          />
        </View>
      )}
      {pictures.length > 0 && (
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.pictures}
        >
          {pictures.map((picture, index) => (
            <View key={index}>
              <Image
                source={{ uri: picture.uri }}
                accessibilityLabel={PICTURE}
                style={styles.picture}
              />
              <RoundButton
                icon="cross"
                size={12}
                label="Remove picture"
                onPress={() => discard(() => composer.removePicture(picture))}
                style={styles.remove}
              />
            </View>
          ))}
        </ScrollView>
      )}
      {note && (
        <Typography id={noteId} use="bodySMRegular" isBrandedSecondary aria-live="polite">
          {note}
        </Typography>
      )}
      <View style={styles.row}>
        {canAddPictures && !edited && (
          <RoundButton icon="image" size={24} label="Add a picture" onPress={composer.addPicture} />
        )}
        <View style={styles.fill}>
          {/* The field lies on this unseen copy, and so grows with its text in browsers too. */}
          <Text aria-hidden numberOfLines={MAX_LINES} style={[styles.field, styles.copy]}>
            {`${text}\u200b`}
          </Text>
          <FieldInput
            ref={field}
            multiline
            value={text}
            onChangeText={composer.setText}
            maxLength={MAX_LENGTH}
            {...describedBy(noteId, note)}
            accessibilityLabel={WRITE_A_MESSAGE}
            placeholder={WRITE_A_MESSAGE}
            placeholderTextColor={tessalV3.tokenNeutral600}
            style={[styles.field, StyleSheet.absoluteFill]}
          />
        </View>
        <RoundButton
          icon="arrow-right"
          size={20}
          label={SEND}
          color={tessalV3.tokenNeutral0}
          isDisabled={!canSend || isSending}
          onPress={() => composer.send()}
          style={canSend && !isSending ? styles.send : styles.idleSend}
        />
      </View>
    </View>
  );
}

interface RoundButtonProps {
  icon: IconName;
  label: string;
  onPress: () => void;
  size?: number;
  color?: string;
  isDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

function RoundButton({
  icon,
  label,
  onPress,
  size = 16,
  color,
  isDisabled,
  style,
}: RoundButtonProps) {
  return (
    <Pressable
      role="button"
      accessibilityLabel={label}
      onPress={onPress}
      disabled={isDisabled}
      hitSlop={4}
      style={[styles.button, style]}
    >
      <Icon name={icon} size={size} color={color} />
    </Pressable>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  input: {
    gap: spacing(1),
    paddingTop: spacing(1),
    paddingHorizontal: spacing(1.5),
    paddingBottom: spacing(2),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: tessalV3.tokenNeutral400,
    backgroundColor: tessalV3.tokenNeutral0,
  },
  subject: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1),
    paddingLeft: spacing(0.5),
  },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing(1) },
  fill: { flex: 1 },
  field: {
    paddingVertical: spacing(1),
    paddingHorizontal: spacing(2),
    borderWidth: 1,
    borderRadius: BUTTON_SIZE / 2,
    borderColor: tessalV3.tokenNeutral400,
    fontFamily: 'openSans_regular',
    fontSize: 16,
    lineHeight: 22,
    color: tessalV3.tokenNeutral800,
    textAlignVertical: 'top',
  },
  copy: { opacity: 0 },
  button: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BUTTON_SIZE / 2,
  },
  send: { backgroundColor: tessalV3.tokenDefault700 },
  idleSend: { backgroundColor: tessalV3.tokenNeutral400 },
  pictures: { gap: spacing(1), paddingLeft: spacing(0.5) },
  picture: { width: spacing(10), height: spacing(10), borderRadius: spacing(1) },
  remove: {
    position: 'absolute',
    top: spacing(0.5),
    right: spacing(0.5),
    width: spacing(3),
    height: spacing(3),
    backgroundColor: tessalV3.tokenNeutral0,
  },
}));
