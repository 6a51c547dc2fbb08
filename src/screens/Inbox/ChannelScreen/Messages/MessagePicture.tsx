/*
 * Shows a picture in a frame of fixed shape and, after a tap, whole in an overlay. Two flags drive
 * it: isBroken puts an icon in place of a picture that failed to load, and isOpen mounts the
 * overlay. A long press is left to the caller, so that holding a picture can do the same as
 * holding the bubble around it.
 */
import { Icon } from '@bwk/kit';
import { ImageBroken } from '@bwk/kit/iconography';
import { Overlay } from '@bwk/kit/overlay';
import { createTessalStyles, palette } from '@bwk/style';
import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PICTURE } from '../../texts';

/** Its width by its height. */
export const PICTURE_SHAPE = 4 / 3;

/** Cropped to one shape, so that the list stays still as pictures load. A tap shows it whole. */
export function MessagePicture({ uri, onLongPress }: { uri: string; onLongPress?: () => void }) {
  // Places the close button below the status bar or a notch, as the viewer fills the whole
  // overlay.
  const { top } = useSafeAreaInsets();
  const [isOpen, setIsOpen] = useState(false);
  // While this is true, the Image is not mounted. Setting it back to false mounts a new one, and
  // that is what starts another attempt.
  const [isBroken, setIsBroken] = useState(false);
  const close = () => setIsOpen(false);

  return (
    <>
      <Pressable
        role="button"
        accessibilityLabel={PICTURE}
        // A tap on a picture that failed to load tries again.
        onPress={() => (isBroken ? setIsBroken(false) : setIsOpen(true))}
        onLongPress={onLongPress}
        style={styles.frame}
      >
        {isBroken ? (
          <ImageBroken size={40} color={palette.tessalV3.tokenNeutral600} />
        ) : (
          <Image
            source={{ uri }}
            accessibilityLabel={PICTURE}
            onError={() => setIsBroken(true)}
            style={StyleSheet.absoluteFill}
          />
        )}
      </Pressable>
      {isOpen && (
        <Overlay label={PICTURE} onBack={close}>
          <View style={styles.viewer}>
            <Image
              source={{ uri }}
              accessibilityLabel={PICTURE}
              contentFit="contain"
              style={StyleSheet.absoluteFill}
            />
            <Pressable
              role="button"
              accessibilityLabel="Close"
              onPress={close}
              style={[styles.close, { top }]}
            >
              <Icon name="cross" size={20} />
            </Pressable>
          </View>
        </Overlay>
      )}
    </>
  );
}

/**
 * The frame takes its width from the bubble and its height from the ratio: 318 wide gives 238.5
 * high, known before anything has loaded. The image is laid over the frame, so its own size has no
 * say in the layout.
 */
const styles = createTessalStyles(({ palette: { tessalV3 }, spacing }) => ({
  frame: {
    aspectRatio: PICTURE_SHAPE,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tessalV3.tokenNeutral200,
  },
  viewer: { flex: 1, backgroundColor: tessalV3.tokenNeutral900 },
  close: {
    position: 'absolute',
    right: 0,
    margin: spacing(2),
    padding: spacing(1.5),
    borderRadius: spacing(3),
    backgroundColor: tessalV3.tokenNeutral0,
  },
}));
