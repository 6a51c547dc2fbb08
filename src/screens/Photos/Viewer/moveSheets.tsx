import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ActionMenu, ContentSheet, Separator } from '@/components';
import { IS_WEB } from '@/config';
import type { AlbumDetails } from '@/schemas';
import { useAlbums } from '../data/useAlbums';
import { SheetTitle } from '../parts/SheetTitle';
import { AlbumThumbnail } from '../parts/thumbnails';

const MOVE_IMAGE_LIST_DESCRIPTION = 'Choose album to move image';
const MOVE_IMAGE_LIST_MESSAGE =
  'No more albums are available, please create another album to move the image to';

const THUMBNAIL_SIZE = IS_WEB ? 64 : 100;

const listTestIds = createTestIds('move-image-list', {
  CANCEL_CROSS_BUTTON: 'cancel-cross-button',
  MESSAGE: 'message',
});
const itemTestIds = createTestIds('move-image-list-item', { IMAGE: 'image', TITLE: 'title' });
const confirmationTestIds = createTestIds('move-confirmation', { MOVE: 'move', CANCEL: 'cancel' });

interface MoveImageListProps {
  isVisible: boolean;
  currentAlbumId: string;
  handleSelect: (album: AlbumDetails) => void;
  onDismiss: () => void;
}

/** The company's other albums. */
export function MoveImageList({
  isVisible,
  currentAlbumId,
  handleSelect,
  onDismiss,
}: MoveImageListProps) {
  const { bottom } = useSafeAreaInsets();
  const albums = useAlbums().filter(({ id }) => id !== currentAlbumId);

  return (
    <ContentSheet
      visible={isVisible}
      onDismiss={onDismiss}
      renderWrapper={null}
      sheetProps={{ snapPoints: ['80%'] }}
    >
      <SheetTitle
        title={MOVE_IMAGE_LIST_DESCRIPTION}
        onClose={onDismiss}
        closeTestID={listTestIds.CANCEL_CROSS_BUTTON}
      />
      <BottomSheetFlatList
        data={albums}
        keyExtractor={({ id }: AlbumDetails) => id}
        renderItem={({ item }: { item: AlbumDetails }) => (
          <MoveImageListItem item={item} handleSelect={handleSelect} />
        )}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={
          <Typography
            use="headingMDBold"
            isCentred
            style={styles.message}
            testID={listTestIds.MESSAGE}
          >
            {MOVE_IMAGE_LIST_MESSAGE}
          </Typography>
        }
        contentContainerStyle={{ paddingBottom: bottom }}
        testID={listTestIds.ROOT}
      />
    </ContentSheet>
  );
}

const MoveImageListItem = ({
  item,
  handleSelect,
}: { item: AlbumDetails } & Pick<MoveImageListProps, 'handleSelect'>) => (
  <Pressable
    role="button"
    aria-label={item.title}
    onPress={() => handleSelect(item)}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    testID={`${itemTestIds.ROOT}-${item.id}`}
  >
    <AlbumThumbnail
      album={item}
      width={THUMBNAIL_SIZE}
      height={THUMBNAIL_SIZE}
      testID={itemTestIds.IMAGE}
    />
    <Typography
      use="bodySMSemiBold"
      numberOfLines={3}
      style={styles.title}
      testID={itemTestIds.TITLE}
    >
      {item.title}
    </Typography>
  </Pressable>
);

interface MoveConfirmationProps {
  isVisible: boolean;
  album?: AlbumDetails;
  isRequestLoading: boolean;
  onMove: () => void;
  onClose: () => void;
}

export const MoveConfirmation = ({
  isVisible,
  album,
  isRequestLoading,
  onMove,
  onClose,
}: MoveConfirmationProps) => (
  <ActionMenu
    visible={isVisible}
    onDismiss={onClose}
    loading={isRequestLoading}
    renderHeader={() => (
      <View style={styles.question}>
        <Typography use="subHeader" isCentred>
          Are you sure?
        </Typography>
        <Typography isCentred>
          You are moving this image to the album called{' '}
          <Typography use="bodySemiBold">{album?.title}</Typography>
        </Typography>
      </View>
    )}
    actions={[
      {
        label: 'Move',
        action: onMove,
        loading: isRequestLoading,
        style: styles.move,
        testID: confirmationTestIds.MOVE,
      },
      { label: 'Cancel', action: onClose, testID: confirmationTestIds.CANCEL },
    ]}
  />
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  message: { padding: spacing(3) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(1),
  },
  pressed: { backgroundColor: tessal.tokenColorLightBlue },
  title: { flex: 1 },
  question: { gap: spacing(1.25) },
  move: { color: tessal.tokenColorPrimaryBlue },
}));
