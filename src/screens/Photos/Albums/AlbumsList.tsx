/*
 * Shows albums as a grid in which a press either opens an album or, in select mode, toggles its
 * selection. useSelection holds the chosen albums; once there is one, a bottom panel offers to
 * delete them and the grid gains padding, so that its last row can scroll clear of the panel.
 * Creating an album starts from a tile in the same grid.
 */
import { createTessalStyles, useDesktopMediaQuery } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ALBUM_SCREEN, CREATE_ALBUM_SCREEN } from '@/config';
import { useNavigationLinks } from '@/navigation';
import type { AlbumDetails } from '@/schemas';
import { CreateAlbumWeb } from '../AlbumForm/CreateAlbum';
import { deleteWarning } from '../constants';
import { usePhotoAlbums } from '../data/usePhotoAlbums';
import { ALBUMS_GAP, ALBUMS_MARGIN, useAlbumsLayout } from '../parts/layout';
import { SELECTED_PANEL_HEIGHT, SelectedBottomPanel, useSelection } from '../parts/selection';
import { showError, showSuccess, succeeds } from '../parts/toasts';
import { buildPhotoAlbumsData, idsOf } from '../rules/lists';
import { AlbumsListItem, CreateAlbumTile } from './AlbumsListItem';

interface AlbumsListProps {
  albums: AlbumDetails[];
  isSelectMode: boolean;
  /** The selected albums have been deleted. */
  onDone: () => void;
}

export function AlbumsList({ albums, isSelectMode, onDone }: AlbumsListProps) {
  const navigation = useNavigation();
  const isDesktop = useDesktopMediaQuery();
  const { bottom } = useSafeAreaInsets();
  // With the jobs board enabled this screen is not a tab and has to keep clear of the bottom edge
  // itself; as a tab it adds no inset.
  const isTab = !useNavigationLinks().isJobsBoardEnabled;
  // The column count is also the FlatList's key: React Native refuses a change of numColumns on a
  // mounted list, so a new count has to mount a new one.
  const { columns, size } = useAlbumsLayout();
  const { deletePhotoAlbums } = usePhotoAlbums();
  const { selected, selectedIds, toggle } = useSelection(albums, isSelectMode);
  const [isCreating, setIsCreating] = useState(false);
  const isMany = selected.length > 1;

  // selected and isMany stay as they were in the render of the press, so the toast's wording fits
  // the request even if albums changes during the await. onDone runs only on success; after a
  // failure select mode stays on for another try.
  async function deleteSelected() {
    if (await succeeds(deletePhotoAlbums(idsOf(selected)))) {
      showSuccess(`${isMany ? 'Albums' : 'Album'} deleted`);
      onDone();
    } else showError(`Unable to delete ${isMany ? 'some of the albums' : 'album'}. Please retry`);
  }

  const open = (albumId: string) => navigation.navigate(ALBUM_SCREEN, { albumId });
  // Desktop opens the form over the grid, while other sizes go to a screen of its own.
  const create = () => (isDesktop ? setIsCreating(true) : navigation.navigate(CREATE_ALBUM_SCREEN));

  const bottomInset = isTab ? 0 : bottom;
  // With a bottom inset of 34, not as a tab and with one album selected, this is ALBUMS_MARGIN +
  // 34 + SELECTED_PANEL_HEIGHT. Without a selection the last term is 0.
  const paddingBottom =
    ALBUMS_MARGIN + bottomInset + (selected.length > 0 ? SELECTED_PANEL_HEIGHT : 0);

  // An entry of the list without an album is the create tile, and its type then serves as the key.
  return (
    <>
      <FlatList
        key={columns}
        numColumns={columns}
        data={buildPhotoAlbumsData(albums, isSelectMode)}
        keyExtractor={({ type, album }) => album?.id ?? type}
        renderItem={({ item: { album } }) =>
          album ? (
            <AlbumsListItem
              album={album}
              size={size}
              isSelectMode={isSelectMode}
              isSelected={selectedIds.has(album.id)}
              onPress={isSelectMode ? toggle : open}
            />
          ) : (
            <CreateAlbumTile size={size} onPress={create} />
          )
        }
        columnWrapperStyle={styles.row}
        contentContainerStyle={[styles.grid, { paddingBottom }]}
        testID="albums-list"
      />
      {selected.length > 0 && (
        <SelectedBottomPanel
          selectionCount={selected.length}
          deleteWarningText={deleteWarning(isMany ? 'these albums' : 'this album')}
          onDelete={deleteSelected}
          bottomInset={bottomInset}
        />
      )}
      {isCreating && <CreateAlbumWeb hideModal={() => setIsCreating(false)} />}
    </>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  grid: { padding: ALBUMS_MARGIN, paddingTop: 0 },
  row: { gap: ALBUMS_GAP, paddingTop: spacing(2.5) },
}));
