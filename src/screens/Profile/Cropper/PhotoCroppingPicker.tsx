/*
 * Lays a cropping view over the app, fits the guide into the space left for it, and hands back the
 * cropped picture. The first layout pass measures the area from which the guide's width is
 * derived; until then no cropper is drawn. "Done" reads the rectangle from the cropper through a
 * ref, passes it to `cropImage` with the picture, and gives the result to `onCrop`. Nothing here
 * closes the view: that is up to the parent, which mounts it.
 */
import { Button, Typography } from '@bwk/kit';
import { Overlay } from '@bwk/kit/overlay';
import { alpha, createTessalStyles, tessal } from '@bwk/style';
import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import {
  type LayoutRectangle,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { showFailureToast, useSingleAction, useUnsavedWork } from '@/components';
import { IS_WEB } from '@/config';
import { cropImage } from '@/services/imageEditing';
import type { PickedImage } from '@/services/storage';
import { PhotoCropper, type PhotoCropperHandle } from './PhotoCropper';

const TITLE = 'Crop Photo';
/** Kept free around the guide. */
const PADDING = 16;
/** What the dialog's header and toolbar take of a browser's height. */
const EXTRA_SPACE_WEB = 136;

interface PhotoCroppingPickerProps {
  image: PickedImage;
  /** Width over height. */
  guideAspectRatio: number;
  /**
   * Not called when the crop fails, or when the cropper has gone by the time it ends.
   */
  onCrop: (cropped: PickedImage) => void;
  onDismiss: () => void;
}

/** Lets the member frame a picture. Shown while mounted: over the whole phone, or as a dialog on the web. */
export function PhotoCroppingPicker({
  image,
  guideAspectRatio,
  onCrop,
  onDismiss,
}: PhotoCroppingPickerProps) {
  const insets = useSafeAreaInsets();
  // Leaves the picture a roughly square space: in a window 1000 high the dialog is 900 high, of
  // which 764 remain, and 764 is also its greatest width. Phones don't use it.
  const dialogSize = useWindowDimensions().height * 0.9 - EXTRA_SPACE_WEB;
  const isInFront = useIsFocused();
  // Stands before the early return below, as every hook must, so it stays in force while another
  // screen is in front.
  useUnsavedWork(true);
  const [area, setArea] = useState<LayoutRectangle>();
  const cropper = useRef<PhotoCropperHandle>(null);

  // Does nothing until the guide has been measured, as the ref is empty till then. The failure
  // handler is the second argument of `then`, so it hears of a failed crop but not of an error
  // thrown by `onCrop`.
  const [crop, isCropping] = useSingleAction(async () => {
    if (!cropper.current) return;
    await cropImage(image, cropper.current.getRectangle()).then(cropped => {
      // A large picture takes a while, in which the member may have cancelled.
      if (cropper.current) onCrop(cropped);
    }, showFailureToast);
  });

  // Hiding unmounts the cropper and so empties the ref: a crop that ends meanwhile is dropped.
  if (!isInFront) return null;

  // The tighter side decides. At a ratio of 16 / 9, an area of 390 by 600 gives min(358, 1009.8) =
  // 358, and one of 800 by 300 gives min(768, 476.4) = 476.4. An area no larger than its padding
  // gives zero or less, and no cropper.
  const guideWidth =
    area && Math.min(area.width - 2 * PADDING, (area.height - 2 * PADDING) * guideAspectRatio);

  return (
    <Overlay label={TITLE} onBack={onDismiss} testID="photo-cropper">
      <View style={[styles.fill, IS_WEB && styles.backdrop]}>
        {IS_WEB && (
          <Pressable
            style={StyleSheet.absoluteFill}
            onPress={onDismiss}
            accessible={false}
            tabIndex={-1}
          />
        )}
        <View
          style={
            IS_WEB
              ? [styles.dialog, { maxWidth: dialogSize, height: dialogSize + EXTRA_SPACE_WEB }]
              : [styles.fill, styles.dark, { paddingTop: insets.top }]
          }
        >
          <View style={[styles.header, IS_WEB && styles.webHeader]}>
            <Typography use="subHeadingRegular" isInverse={!IS_WEB}>
              {TITLE}
            </Typography>
          </View>
          <View style={styles.area} onLayout={event => setArea(event.nativeEvent.layout)}>
            {guideWidth && guideWidth > 0 ? (
              <PhotoCropper
                // At another size the cropper starts afresh: its offset is in layout units.
                key={`${image.uri} ${guideWidth}`}
                ref={cropper}
                image={image}
                guideWidth={guideWidth}
                guideRatio={guideAspectRatio}
              />
            ) : null}
          </View>
          <View
            style={[styles.toolbar, styles.dark, { paddingBottom: Math.max(insets.bottom, 12) }]}
          >
            <Button label="Cancel" variant="muted" size="small" onPress={() => onDismiss()} />
            <Button
              label="Done"
              variant="secondary"
              size="small"
              isLoading={isCropping}
              onPress={() => crop()}
            />
          </View>
        </View>
      </View>
    </Overlay>
  );
}

const styles = createTessalStyles(({ palette: { system }, spacing }) => ({
  fill: { flex: 1 },
  dark: { backgroundColor: tessal.tokenColorDarkGrey },
  backdrop: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing(3),
    backgroundColor: alpha(tessal.tokenColorPrimaryWhite, 0.9),
  },
  dialog: {
    width: '100%',
    maxHeight: '100%',
    overflow: 'hidden',
    borderRadius: spacing(1),
    backgroundColor: tessal.tokenColorPrimaryWhite,
    boxShadow: `0 0 65px ${alpha(system.tokenLegacyColorShadowDefault, 0.2)}`,
  },
  header: { height: 64, alignItems: 'center', justifyContent: 'center' },
  webHeader: { borderBottomWidth: 1, borderColor: tessal.tokenColorLighterGrey },
  area: { flex: 1, overflow: 'hidden', backgroundColor: system.tokenLegacyColorShadowDefault },
  toolbar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: 12,
    paddingHorizontal: spacing(2),
  },
}));
