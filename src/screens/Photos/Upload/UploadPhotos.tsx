/*
 * Turns the state of an upload queue into one progress row and a scrolling list of failed photos
 * with their buttons. It keeps no upload state: everything shown is derived from
 * queue.photosUpload and the album on each render. Retry and Remove call back into the queue,
 * whose reducer then changes the photos, and the rows follow. Both kinds of row share one frame
 * with the thumbnail and the slide movement.
 */
import { Icon, Typography } from '@bwk/kit';
import { TapShield } from '@bwk/kit/overlay';
import { createTessalStyles, palette } from '@bwk/style';
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { Platform, Pressable, ScrollView, useWindowDimensions, View } from 'react-native';
import Animated, {
  FadeIn,
  LinearTransition,
  SlideInLeft,
  SlideOutLeft,
} from 'react-native-reanimated';
import { Spinner, useSingleAction } from '@/components';
import { IS_WEB } from '@/config';
import type { Album } from '@/schemas';
import { bytesToSize } from '@/services/storage';
import { PHOTOS_CONTAINER_MAX_WIDTH_STYLES } from '../constants';
import { hasArrived } from '../rules/items';
import type { PhotoToUpload } from './photosUploadReducer';
import type { UploadQueue } from './useUploadPhotos';

const UPLOAD_ROW = { UPLOAD_FAILED: 'Upload failed', UPLOADING: 'Uploading images' };

/** The rows are pinned above the tiles: on a poor signal the failed ones would fill the screen. */
const FAILED_ROWS_SHARE = 0.28;

const { tessal } = palette;

/** How the run is going, and the photos that didn't make it. */
export function UploadPhotos({ albumData, queue }: { albumData: Album; queue: UploadQueue }) {
  // Taken from the hook so that the limit follows a rotation: at a window height of 800 the failed
  // rows get at most 224 and scroll beyond that.
  const { height } = useWindowDimensions();
  const { photos, uploadedPhotosCount, totalNumberOfPhotosToUpload } = queue.photosUpload;
  // Photos are sent in order and waiting ones are "running" too, so the first running one is the
  // one being sent: in error, success, running, running it is the third. After the last one the
  // latest success stays in view with its check mark. If all have failed, there is no progress
  // row.
  const shown =
    photos.find(({ progressStatus }) => progressStatus === 'running') ??
    photos.findLast(({ progressStatus }) => progressStatus === 'success');
  // An attempt can end in an error although the photo reached the album. hasArrived keeps such a
  // photo from being listed as failed.
  const failed = photos.filter(
    ({ id, progressStatus }) => progressStatus === 'error' && !hasArrived(id, albumData),
  );

  return (
    <>
      {shown && (
        <UploadProgressSuccessRow
          photo={shown}
          count={`${uploadedPhotosCount} out of ${totalNumberOfPhotosToUpload} uploaded`}
        />
      )}
      <ScrollView
        nestedScrollEnabled
        style={[styles.failedRows, { maxHeight: height * FAILED_ROWS_SHARE }]}
      >
        {failed.map(photo => (
          <UploadFailedRow
            key={photo.id}
            photo={photo}
            isUploadingImages={queue.isRunning}
            onRetry={() => queue.reuploadPhoto(photo, albumData)}
            onRemove={() => queue.removeUploadPhoto(photo, albumData)}
          />
        ))}
        {/* The next row moves up to where one was removed. */}
        <TapShield key={failed.length} />
      </ScrollView>
    </>
  );
}

/**
 * The row has no key per photo, so it stays mounted while the run moves on, and the picture and
 * the count change in place without a new slide. The check mark mounts when the status turns to
 * "success", which starts its fade. aria-live has screen readers announce the new count.
 */
const UploadProgressSuccessRow = ({ photo, count }: { photo: PhotoToUpload; count: string }) => (
  <Row photo={photo}>
    <View style={styles.texts}>
      <Typography use="textLinkSmallBold">{UPLOAD_ROW.UPLOADING}</Typography>
      <Typography use="caption" style={styles.detail} aria-live="polite">
        {count}
      </Typography>
    </View>
    {photo.progressStatus === 'running' ? (
      <Spinner size={24} style={styles.spinner} />
    ) : (
      <Animated.View entering={FadeIn}>
        <Icon name="check-circle-fill" size={30} color={tessal.tokenColorSystemGreen} />
      </Animated.View>
    )}
  </Row>
);

/**
 * The callbacks return promises, because the row stays disabled until the chosen action has ended.
 */
interface UploadFailedRowProps {
  /**
   * With a validationErrorMessage the row shows that text in place of the title and offers no
   * Retry.
   */
  photo: PhotoToUpload;
  /**
   * True for the whole run, so also while other photos are still waiting.
   */
  isUploadingImages: boolean;
  onRetry: () => Promise<void>;
  onRemove: () => Promise<void>;
}

function UploadFailedRow({ photo, isUploadingImages, onRetry, onRemove }: UploadFailedRowProps) {
  const { title, totalBytes, validationErrorMessage } = photo;
  // One useSingleAction serves both buttons, so a removal under way also blocks Retry, and the
  // other way round.
  const [run, isBusy] = useSingleAction((action: () => Promise<void>) => action());
  // A retry during a run would reset the counts to 0 out of 1 and send a second photo beside the
  // current one, so the buttons wait for the run to end.
  const disabled = isUploadingImages || isBusy;
  const style = [styles.button, disabled && styles.dimmed];
  // Shared by both buttons. "as const" keeps the role a literal type, which Pressable's props ask
  // for; without it the object would widen it to string.
  const button = { role: 'button' as const, disabled, style };

  return (
    <Row photo={photo}>
      <View style={styles.texts}>
        <Typography use="textLinkSmallBold" numberOfLines={3}>
          {validationErrorMessage ?? title}
        </Typography>
        <Typography use="caption" style={styles.detail}>
          {!IS_WEB && totalBytes > 0 ? `${bytesToSize(totalBytes)} - ` : ''}
          <Typography use="caption" isBrandedSecondary>
            {UPLOAD_ROW.UPLOAD_FAILED}
          </Typography>
        </Typography>
      </View>
      <View style={styles.buttons}>
        {!validationErrorMessage && (
          <Pressable {...button} aria-label={`Retry ${title}`} onPress={() => run(onRetry)}>
            <Icon name="replay" size={22} color={tessal.tokenColorPrimaryRed} />
          </Pressable>
        )}
        <Pressable {...button} aria-label={`Remove ${title}`} onPress={() => run(onRemove)}>
          <Icon name="cross" size={20} color={tessal.tokenColorBlueGrey} />
        </Pressable>
      </View>
    </Row>
  );
}

// In a browser, whichever the edition, the library throws when a whole list slides out.
const movement = Platform.select({
  web: {},
  default: { entering: SlideInLeft, exiting: SlideOutLeft, layout: LinearTransition },
});

/**
 * On the web movement is empty, so there the row appears and goes without sliding. The children
 * sit beside the thumbnail, and their texts take the free width.
 */
const Row = ({ photo, children }: { photo: PhotoToUpload; children: ReactNode }) => (
  <Animated.View {...movement} style={styles.row}>
    <View style={styles.content}>
      <Image source={{ uri: photo.url }} accessibilityLabel="" style={styles.thumbnail} />
      {children}
    </View>
  </Animated.View>
);

/**
 * The spinner's 24 plus a margin of 3 on both sides makes 30, the size of the check mark, so the
 * texts keep their width when one replaces the other. flexGrow 0 keeps the failed rows only as
 * tall as their content, up to the limit. The buttons are 44 square around smaller icons to give
 * fingers room, and the negative margin takes some of that room back from the layout.
 */
const styles = createTessalStyles(({ spacing }) => ({
  failedRows: { flexGrow: 0 },
  row: {
    minHeight: 100,
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  content: {
    ...PHOTOS_CONTAINER_MAX_WIDTH_STYLES,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(1),
  },
  thumbnail: {
    width: 60,
    height: 60,
    borderRadius: 4,
    backgroundColor: tessal.tokenColorLighterGrey,
  },
  texts: { flex: 1 },
  detail: { color: tessal.tokenColorBlueGrey },
  spinner: { margin: 3 },
  buttons: { flexDirection: 'row', marginHorizontal: -spacing(1) },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.3 },
}));
