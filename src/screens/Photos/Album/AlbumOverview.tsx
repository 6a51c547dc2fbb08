import { Typography } from '@bwk/kit';
import { TapShield } from '@bwk/kit/overlay';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useNavigation, useRoute } from '@react-navigation/native';
import { format } from 'date-fns/format';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { type LeaveGuard, Loader } from '@/components';
import { EDIT_ALBUM_SCREEN, HOOK_STATE, PHOTOS_SCREEN, type ScreenRoute } from '@/config';
import { type Album, IMAGE_TYPE, type Image } from '@/schemas';
import { usePhotoAlbums } from '../data/usePhotoAlbums';
import { usePhotos } from '../data/usePhotos';
import { DoneLink, HeaderBar, MenuButton } from '../parts/HeaderBar';
import { ModeMenu, type ViewMode } from '../parts/ModeMenu';
import { NoAlbum } from '../parts/NoAlbum';
import { SortableList } from '../parts/SortableList';
import { ROW_THUMBNAIL } from '../parts/sortableRow';
import { ItemThumbnail } from '../parts/thumbnails';
import { useReordering } from '../parts/useReordering';
import { sortAccordingToOrderArray } from '../rules/lists';
import { ImageView } from '../Viewer/ImageView';
import { AlbumImageList } from './AlbumImageList';

const headerTestIds = createTestIds('album-overview-header', {
  MENU_ICON: 'menu-icon',
  ALBUM_TITLE: 'album-title',
});

const menuTestIds = createTestIds('album-overview-menu', {
  SELECT_PHOTOS: 'select-photos',
  CHANGE_ORDER: 'change-order',
  EDIT_DETAILS: 'edit-details',
  CANCEL: 'cancel',
});

export function AlbumOverview() {
  const navigation = useNavigation();
  const { albumId } = useRoute<ScreenRoute<'Album'>>().params;
  const { albumData, hookState } = usePhotoAlbums(albumId);
  const goBack = () =>
    navigation.canGoBack() ? navigation.goBack() : navigation.navigate(PHOTOS_SCREEN);

  return (
    <View style={styles.screen} testID="album-overview">
      {albumData ? (
        <OpenAlbum key={albumId} album={albumData} />
      ) : hookState === HOOK_STATE.LOADING ? (
        <Loader />
      ) : (
        <>
          <HeaderBar onPressBack={goBack} testID={headerTestIds.ROOT} />
          <NoAlbum />
        </>
      )}
    </View>
  );
}

function OpenAlbum({ album }: { album: Album }) {
  const { id: albumId, title } = album;
  const navigation = useNavigation();
  const leaveGuard = useRef<LeaveGuard>(null);
  const [viewMode, setViewMode] = useState<ViewMode>('default');
  const [isTitleInHeader, setIsTitleInHeader] = useState(false);
  const [viewedId, setViewedId] = useState<string>();
  const leaveMode = () => setViewMode('default');

  const items = sortAccordingToOrderArray(album.items, album.itemsOrder);
  const reordering = useReordering(items, usePhotos(albumId).savePhotoOrder, leaveMode);

  function editDetails() {
    leaveMode();
    navigation.navigate(EDIT_ALBUM_SCREEN, { albumId });
  }

  const itemEntries = [
    {
      label: 'Delete items',
      action: () => setViewMode('select'),
      testID: menuTestIds.SELECT_PHOTOS,
    },
    {
      label: 'Change order',
      action() {
        leaveMode();
        // The order takes the place of the grid, and the uploads end with the grid.
        leaveGuard.current?.askBefore(() => {
          setViewMode('order');
          // The grid will come back scrolled to its heading.
          setIsTitleInHeader(false);
        });
      },
      testID: menuTestIds.CHANGE_ORDER,
    },
  ];

  const headerTitle = viewMode === 'select' ? 'Delete items' : isTitleInHeader && title;
  const menuButton = (
    <MenuButton
      onPress={() => setViewMode('album-overview-menu')}
      isHidden={viewMode !== 'default'}
      testID={headerTestIds.MENU_ICON}
    />
  );
  const headerRight = {
    default: menuButton,
    'album-overview-menu': menuButton,
    select: <DoneLink onPress={leaveMode} />,
    order: <DoneLink onPress={reordering.save} />,
  };

  return (
    <>
      <HeaderBar
        onPressBack={() => (viewMode === 'default' ? leaveGuard.current?.goBack() : leaveMode())}
        right={
          <>
            {headerRight[viewMode]}
            {/* The menu's button comes back where "Done" was. */}
            <TapShield key={viewMode} />
          </>
        }
        testID={headerTestIds.ROOT}
      >
        {headerTitle ? (
          <Typography use="bodyBold" numberOfLines={1} testID={headerTestIds.ALBUM_TITLE}>
            {headerTitle}
          </Typography>
        ) : null}
      </HeaderBar>
      {viewMode === 'order' ? (
        <SortableImageList items={reordering.ordered} setItemsOrder={reordering.onReorder} />
      ) : (
        <AlbumImageList
          albumData={album}
          images={items}
          isSelectMode={viewMode === 'select'}
          leaveGuard={leaveGuard}
          onToggleHeaderTitleVisibility={setIsTitleInHeader}
          onMenuClose={leaveMode}
          onImagePress={setViewedId}
        />
      )}
      {reordering.isSaving && <Loader />}
      <ModeMenu
        viewMode={viewMode}
        setViewMode={setViewMode}
        entries={[
          ...(items.length > 0 ? itemEntries : []),
          { label: 'Edit details', action: editDetails, testID: menuTestIds.EDIT_DETAILS },
        ]}
        testID={menuTestIds.ROOT}
        cancelTestID={menuTestIds.CANCEL}
      />
      {viewedId && (
        <ImageView
          albumId={albumId}
          images={items}
          initialImageId={viewedId}
          onClose={() => setViewedId(undefined)}
        />
      )}
    </>
  );
}

function rowTexts({ type, title, description, dateCreated }: Image) {
  const isVideo = type === IMAGE_TYPE.VIDEO;
  const isNamed = isVideo ? title : description;
  const uploaded = `${isVideo ? 'Video' : 'Image'} uploaded on ${format(dateCreated, 'PPP')}`;
  return [isNamed ? '' : uploaded, title, description].filter(Boolean).join('\n');
}

interface SortableImageListProps {
  items: Image[];
  setItemsOrder: (order: string[]) => void;
}

const SortableImageList = ({ items, setItemsOrder }: SortableImageListProps) => (
  <SortableList
    records={items}
    onReorder={setItemsOrder}
    renderThumbnail={item => <ItemThumbnail item={item} {...ROW_THUMBNAIL} />}
    renderTexts={item => (
      <Typography use="bodySMSemiBold" numberOfLines={4}>
        {rowTexts(item)}
      </Typography>
    )}
    rowTestID="sortable-image"
  />
);

const styles = createTessalStyles(({ palette }) => ({
  screen: { flex: 1, backgroundColor: palette.tessal.tokenColorPrimaryWhite },
}));
