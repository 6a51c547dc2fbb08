/*
 * Holds the photos screen together: a header, the albums as a grid or a sortable list, and a menu
 * that switches between them. One viewMode state decides what is shown, so selecting and ordering
 * exclude each other. The menu sets the mode; "Done", a finished deletion or a saved order leads
 * back to the default. Albums come from useAlbums, and a changed order goes through useReordering
 * to saveAlbumOrder.
 */
import { Typography } from '@bwk/kit';
import { TapShield } from '@bwk/kit/overlay';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Loader, NavBackIcon } from '@/components';
import { INSIGHTS_SCREEN, IS_WEB } from '@/config';
import { useNavigationLinks } from '@/navigation';
import type { AlbumDetails } from '@/schemas';
import { useAlbums } from '../data/useAlbums';
import { usePhotoAlbums } from '../data/usePhotoAlbums';
import { DoneLink, HEADER_HEIGHT, MenuButton } from '../parts/HeaderBar';
import { ModeMenu, type ViewMode } from '../parts/ModeMenu';
import { SortableList } from '../parts/SortableList';
import { ROW_THUMBNAIL } from '../parts/sortableRow';
import { AlbumThumbnail } from '../parts/thumbnails';
import { useReordering } from '../parts/useReordering';
import { AlbumsList } from './AlbumsList';
import { AlbumsListItem, AlbumTexts } from './AlbumsListItem';

const menuTestIds = createTestIds('albums-list-menu', {
  SELECT_ALBUMS_BUTTON: 'select-albums-button',
  CANCEL_BUTTON: 'cancel-button',
});

/** The company's albums. */
export function Photos() {
  const navigation = useNavigation();
  // The bottom inset is left to AlbumsList, which adds it to the end of its scrolling content
  // instead of cutting the screen short.
  const { top, left, right } = useSafeAreaInsets();
  // The jobs board takes this screen's place among the tabs.
  const { isJobsBoardEnabled: showBackButton } = useNavigationLinks();
  const albums = useAlbums();
  const { saveAlbumOrder } = usePhotoAlbums();
  // "default" and "album-overview-menu" both show the plain grid, the second with the menu's
  // button hidden. "select" keeps the grid but changes what a press does, and "order" replaces the
  // grid with the sortable list.
  const [viewMode, setViewMode] = useState<ViewMode>('default');
  const leaveMode = () => setViewMode('default');
  // leaveMode is handed over because in order mode "Done" calls reordering.save, not leaveMode:
  // the new order has to be written first. In select mode there is nothing to write, so there
  // "Done" leaves directly.
  const reordering = useReordering(albums, saveAlbumOrder, leaveMode);

  // The menu button needs at least one album, as both menu entries act on existing ones. While the
  // menu is open the button is hidden rather than removed. The back icon falls back to the
  // insights screen when there is no history, for instance after the screen was opened directly by
  // its address in a browser.
  return (
    <View
      style={[styles.screen, { paddingTop: top, paddingLeft: left, paddingRight: right }]}
      testID="photos-screen"
    >
      <View style={[styles.header, showBackButton && styles.headerWithBack]}>
        {showBackButton && (
          <NavBackIcon
            onPress={() =>
              navigation.canGoBack() ? navigation.goBack() : navigation.navigate(INSIGHTS_SCREEN)
            }
          />
        )}
        <Typography
          use="header"
          useVariant={showBackButton ? 'subHeadingSemiBold' : null}
          style={styles.title}
        >
          Photos
        </Typography>
        {(viewMode === 'default' || viewMode === 'album-overview-menu') && albums.length > 0 && (
          <MenuButton
            onPress={() => setViewMode('album-overview-menu')}
            isHidden={viewMode !== 'default'}
            testID="photos-header-three-dots-button"
          />
        )}
        {viewMode === 'select' && <DoneLink onPress={leaveMode} />}
        {viewMode === 'order' && <DoneLink onPress={reordering.save} />}
        {/* The menu's button comes back where "Done" was. */}
        <TapShield key={viewMode} />
      </View>
      {viewMode === 'order' ? (
        <SortableAlbumList albums={reordering.ordered} setAlbumsOrder={reordering.onReorder} />
      ) : (
        <AlbumsList albums={albums} isSelectMode={viewMode === 'select'} onDone={leaveMode} />
      )}
      {reordering.isSaving && <Loader />}
      <ModeMenu
        viewMode={viewMode}
        setViewMode={setViewMode}
        entries={[
          {
            label: 'Delete albums',
            // Deletes nothing yet: it turns on select mode, and the deletion starts from the panel
            // that AlbumsList shows for a selection.
            action: () => setViewMode('select'),
            testID: menuTestIds.SELECT_ALBUMS_BUTTON,
          },
          { label: 'Change order', action: () => setViewMode('order') },
        ]}
        testID={menuTestIds.ROOT}
        cancelTestID={menuTestIds.CANCEL_BUTTON}
      />
    </View>
  );
}

/**
 * The order goes up as a list of strings, and the sorted albums come back down through
 * reordering.ordered, so this list keeps no order of its own.
 */
interface SortableAlbumListProps {
  albums: AlbumDetails[];
  setAlbumsOrder: (order: string[]) => void;
}

/**
 * Rows carry the same test id as the grid's tiles, so a test finds an album by one id in both
 * views.
 */
const SortableAlbumList = ({ albums, setAlbumsOrder }: SortableAlbumListProps) => (
  <SortableList
    records={albums}
    onReorder={setAlbumsOrder}
    renderThumbnail={album => <AlbumThumbnail album={album} {...ROW_THUMBNAIL} />}
    renderTexts={album => <AlbumTexts album={album} titleLines={3} />}
    rowTestID={AlbumsListItem.TEST_IDS.ROOT}
  />
);

/**
 * minHeight lets the header grow with larger text. The title's flex takes up the free width and so
 * pushes the menu button or "Done" to the far edge.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  screen: { flex: 1, backgroundColor: tessal.tokenColorPrimaryWhite },
  header: {
    minHeight: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(1.5),
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
  },
  // In the web edition the icon has a margin of its own.
  headerWithBack: { paddingLeft: IS_WEB ? 0 : spacing(2) },
  title: { flex: 1 },
}));
