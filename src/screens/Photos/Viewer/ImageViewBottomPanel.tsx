import { Icon, type IconName, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IMAGE_TYPE, type Image } from '@/schemas';
import { PhotoCaption } from './captions';
import { ImageTagSelectionPanel } from './tags';
import type { ImageViewState } from './useImageView';

const VIEW_IMAGE_BOTTOM_PANEL_HEIGHT = 65;

const testIds = createTestIds('image-view-bottom-panel', {
  DELETE: 'delete',
  ROTATE: 'rotate',
  MOVE: 'move',
});

export function ImageViewBottomPanel({
  view,
  currentImage,
}: {
  view: ImageViewState;
  currentImage: Image;
}) {
  const { bottom } = useSafeAreaInsets();
  const isPhoto = currentImage.type !== IMAGE_TYPE.VIDEO;
  const isTagging = isPhoto && view.task === 'tags';

  return (
    <View style={[styles.panel, { paddingBottom: bottom }]}>
      {isTagging ? (
        <ImageTagSelectionPanel activeTag={view.activeTag} onSelect={view.handleSelectTag} />
      ) : currentImage.description ? (
        <PhotoCaption key={currentImage.id} text={currentImage.description} />
      ) : null}
      <View style={styles.bar} testID={testIds.ROOT}>
        {isPhoto && (
          <>
            <BarButton
              text="Tags"
              iconName="tag"
              isActive={isTagging}
              onPress={() => view.begin(isTagging ? undefined : 'tags')}
            />
            <BarButton text="Caption" iconName="pencil-filled" onPress={view.handleCaptionPress} />
            <BarButton
              text="Rotate"
              iconName="rotate"
              onPress={view.handleRotatePress}
              testID={testIds.ROTATE}
            />
            <BarButton
              text="Move"
              iconName="upload"
              onPress={() => view.begin('chooseAlbum')}
              testID={testIds.MOVE}
            />
          </>
        )}
        <BarButton
          text="Delete"
          iconName="bin"
          onPress={() => view.begin('delete')}
          testID={testIds.DELETE}
        />
      </View>
    </View>
  );
}

interface BarButtonProps {
  text: string;
  iconName: IconName;
  isActive?: boolean;
  onPress: () => void;
  testID?: string;
}

function BarButton({ text, iconName, isActive, onPress, testID }: BarButtonProps) {
  const { tokenColorPrimaryBlue, tokenColorBlueGrey } = palette.tessal;
  const color = isActive ? tokenColorPrimaryBlue : tokenColorBlueGrey;

  return (
    <Pressable
      role="button"
      aria-expanded={isActive}
      onPress={() => onPress()}
      style={styles.button}
      testID={testID}
    >
      <Icon name={iconName} color={color} />
      <Typography use="caption" maxFontSizeMultiplier={1.2} style={{ color }}>
        {text}
      </Typography>
    </Pressable>
  );
}

const styles = createTessalStyles(({ palette: { tessal } }) => ({
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  bar: {
    height: VIEW_IMAGE_BOTTOM_PANEL_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    borderTopWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
  },
  button: { minWidth: 56, height: 52, alignItems: 'center', justifyContent: 'center', gap: 2 },
}));
