/*
 * Draws a video card with a thumbnail above a bar that holds an avatar and a title. Video and
 * channel are independent: each missing one is replaced by a placeholder, so the card can be shown
 * before its data arrives. Only without a video does `state` choose the picture in the thumbnail's
 * place.
 */
import { createTessalStyles, createTestIds } from '@bwk/style';
import { Image, View } from 'react-native';
import { ImageBroken, PlayCircle } from '../iconography';
import { Spinner } from '../Spinner/Spinner';
import { Typography } from '../Typography/Typography';

type PreviewState = 'loading' | 'broken' | 'default';

type YouTubePreviewProps = {
  video?: { thumbnailUrl: string; title: string };
  channel?: { avatarUrl: string };
  /** Shows only while there is no video. */
  state?: PreviewState;
};

/**
 * The parts keep their size when data arrives: image and placeholder share the `thumbnail` style,
 * and both avatars are 36 points wide and high. At the normal font size the avatar is also taller
 * than the title, so it sets the height of the bar in either case.
 */
export function YouTubePreview({ video, channel, state }: YouTubePreviewProps) {
  return (
    <View style={styles.card} testID={YouTubePreview.testIds.ROOT}>
      <View style={styles.thumbnailSpace} />
      <View style={styles.thumbnailFrame}>
        {video ? (
          <Image
            source={{ uri: video.thumbnailUrl }}
            style={styles.thumbnail}
            testID={YouTubePreview.testIds.THUMBNAIL}
          />
        ) : (
          <View style={[styles.thumbnail, styles.placeholder]}>{pictureOf(state)}</View>
        )}
      </View>
      <View style={styles.bottomBar}>
        {channel ? (
          <Image
            source={{ uri: channel.avatarUrl }}
            style={styles.avatar}
            testID={YouTubePreview.testIds.AVATAR}
          />
        ) : (
          <View style={styles.avatar} testID={YouTubePreview.testIds.DEFAULT_AVATAR} />
        )}
        {video ? (
          <Typography
            use="bodyRegular"
            style={styles.title}
            numberOfLines={1}
            testID={YouTubePreview.testIds.TITLE}
          >
            {video.title}
          </Typography>
        ) : (
          <View style={styles.titlePlaceholder} testID={YouTubePreview.testIds.DEFAULT_TITLE}>
            <View style={[styles.titleBar, styles.longTitleBar]} />
            <View style={styles.titleBar} />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * Gives the picture for the middle of the empty thumbnail. Without a state no case matches, the
 * result is undefined and React draws just the coloured area.
 */
function pictureOf(state?: PreviewState) {
  // Shared by both icons so that they look alike; the spinner has a size of its own.
  const icon = { size: 60, color: '#D7D7D7' };
  switch (state) {
    case 'loading':
      return <Spinner size={48} />;
    case 'broken':
      return <ImageBroken {...icon} testID={YouTubePreview.testIds.BROKEN_ICON} />;
    case 'default':
      return <PlayCircle {...icon} testID={YouTubePreview.testIds.DEFAULT_ICON} />;
  }
}

YouTubePreview.displayName = 'YouTubePreview';
// Assigned after the function but read only while drawing, when the module has been loaded. The
// ids for defaults differ from those for real data, so a test can tell which of the two is on
// screen.
YouTubePreview.testIds = createTestIds('youtube-preview', {
  BROKEN_ICON: 'broken-icon',
  DEFAULT_ICON: 'default-icon',
  THUMBNAIL: 'thumbnail',
  AVATAR: 'avatar',
  DEFAULT_AVATAR: 'default-avatar',
  TITLE: 'title',
  DEFAULT_TITLE: 'default-title',
});

/**
 * Width divided by height: a width of 320 gives a height of about 180. The space and the frame
 * must both use it. The space keeps room in the layout, while the frame that holds the picture is
 * positioned absolutely and would take up none.
 */
const ASPECT_RATIO = 1.777777;

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  card: {
    alignItems: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: spacing(1),
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  thumbnailSpace: { width: '100%', aspectRatio: ASPECT_RATIO },
  // One point over the card's edge, so that both borders lie on each other.
  thumbnailFrame: {
    position: 'absolute',
    top: -1,
    left: -1,
    right: -1,
    aspectRatio: ASPECT_RATIO,
    overflow: 'hidden',
    borderWidth: 1,
    borderBottomLeftRadius: spacing(1),
    borderBottomRightRadius: spacing(1),
    borderColor: tessal.tokenColorLighterGrey,
  },
  thumbnail: {
    flex: 1,
    borderBottomLeftRadius: spacing(1),
    borderBottomRightRadius: spacing(1),
  },
  placeholder: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tessal.tokenColorLightBlue,
  },
  bottomBar: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1.5),
    paddingHorizontal: spacing(1),
    paddingVertical: spacing(1.5),
  },
  avatar: {
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: tessal.tokenColorLighterGrey,
  },
  title: { flex: 1, fontSize: 14, fontStyle: 'normal', color: tessal.tokenColorBlack },
  titlePlaceholder: { flex: 1, flexDirection: 'row', gap: spacing(1) },
  titleBar: {
    width: 80,
    height: 8,
    borderRadius: 40,
    backgroundColor: tessal.tokenColorLighterGrey,
  },
  longTitleBar: { width: 120 },
}));
