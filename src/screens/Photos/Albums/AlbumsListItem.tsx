/*
 * Draws the tiles of the albums grid: an album as a picture with two strips above it, and a dashed
 * tile for creating one. Both take their size and their press handler from the list and hold no
 * state. The title and count are a component of their own, because the sorting list shows them
 * beside a different thumbnail.
 */
import { Icon, Typography } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { View } from 'react-native';
import { counted } from '@/components';
import type { AlbumDetails } from '@/schemas';
import { SelectionCircle } from '../parts/selection';
import { AlbumThumbnail } from '../parts/thumbnails';

/**
 * Used by both tiles, and by the sorting list for its rows through AlbumsListItem.TEST_IDS.
 */
const TEST_IDS = createTestIds('albums-list-item', {
  ADD_BUTTON: 'add-button',
  SELECT_BUTTON: 'select-button',
});

interface AlbumsListItemProps {
  album: AlbumDetails;
  /**
   * Width of the tile and both sides of its square picture; the texts add to the height.
   */
  size: number;
  /**
   * Makes the tile a checkbox instead of a button for screen readers, adds the circle and drops
   * the dimming while pressed.
   */
  isSelectMode: boolean;
  /**
   * Has an effect in select mode only; outside it aria-checked is left undefined.
   */
  isSelected: boolean;
  /**
   * Gets the album's id, so the list can pass the same function to all tiles, be it for opening or
   * for toggling.
   */
  onPress: (albumId: string) => void;
}

/** Looks like a stack of photos. */
export const AlbumsListItem = ({
  album,
  size,
  isSelectMode,
  isSelected,
  onPress,
}: AlbumsListItemProps) => (
  <Pressable
    role={isSelectMode ? 'checkbox' : 'button'}
    aria-checked={isSelectMode ? isSelected : undefined}
    onPress={() => onPress(album.id)}
    style={({ pressed }) => [{ width: size }, pressed && !isSelectMode && styles.pressed]}
    testID={TEST_IDS.ROOT}
  >
    <View style={[styles.sheet, styles.backSheet]} />
    <View style={styles.sheet} />
    <View
      aria-hidden
      style={styles.picture}
      testID={isSelectMode ? TEST_IDS.SELECT_BUTTON : undefined}
    >
      <AlbumThumbnail album={album} width={size} height={size} />
      {isSelectMode && <SelectionCircle isSelected={isSelected} />}
    </View>
    <AlbumTexts album={album} titleLines={2} />
  </Pressable>
);

AlbumsListItem.TEST_IDS = TEST_IDS;

/**
 * The caller sets the line limit: the grid allows the title 2 lines, the sorting list 3.
 */
export const AlbumTexts = ({ album, titleLines }: { album: AlbumDetails; titleLines: number }) => (
  <>
    <Typography use="bodySMSemiBold" numberOfLines={titleLines}>
      {album.title}
    </Typography>
    <Typography use="bodySmall" style={styles.count}>
      {counted(album.imageCount, 'item')}
    </Typography>
  </>
);

/**
 * The height is set here because no thumbnail inside gives the box its size.
 */
export const CreateAlbumTile = ({ size, onPress }: { size: number; onPress: () => void }) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [{ width: size }, pressed && styles.pressed]}
    testID={TEST_IDS.ADD_BUTTON}
  >
    <View style={[styles.picture, styles.add, { height: size }]}>
      <Icon name="plus" size={32} color={palette.tessal.tokenColorPrimaryBlue} />
    </View>
    <Typography use="bodySMSemiBold" isBranded>
      Create new album
    </Typography>
  </Pressable>
);

/**
 * The strips are 55% and 75% of the tile, so at a size of 200 they measure 110 and 150 above a
 * picture of 200, narrower towards the back. backSheet has to follow sheet in the style array for
 * its width and colour to win. Each strip takes 5 + 2 in height, and two of them make the 14 of
 * the add tile's marginTop.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  pressed: { opacity: 0.7 },
  sheet: {
    width: '75%',
    height: 5,
    alignSelf: 'center',
    marginBottom: 2,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    backgroundColor: tessal.tokenColorLightGrey,
  },
  backSheet: { width: '55%', backgroundColor: tessal.tokenColorLighterGrey },
  picture: { marginBottom: spacing(1) },
  add: {
    // Level with the albums' pictures, below their two sheets.
    marginTop: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 5,
    borderColor: tessal.tokenColorPrimaryBlue,
    backgroundColor: tessal.tokenColorBlueEight,
  },
  count: { color: tessal.tokenColorBlueGrey },
}));
