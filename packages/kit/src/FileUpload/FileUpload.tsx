/*
 * Draws a file's row, with its icon, name, summary and error text, up to two buttons, and a
 * progress bar beneath. It keeps no state and draws no conclusions between its props: an
 * `errorText` neither hides the bar nor brings up the retry button, so the caller switches each
 * part on and off as the upload proceeds. The name goes through `FileName`, which shortens it to
 * the width that is left.
 */
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { type StyleProp, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../Icon/Icon';
import { ProgressBar } from '../ProgressBar';
import { Typography } from '../Typography/Typography';
import { FileName } from './FileName';

type FileUploadProps = {
  /**
   * Without one the row shows the `file` icon.
   */
  icon?: IconName;
  /** The file's name. */
  title: string;
  summary?: string;
  /**
   * Follows the summary on the same line, or wraps beneath it when the two don't fit. An empty
   * string counts as no error.
   */
  errorText?: string;
  /**
   * Decides alone whether the bar shows: a `progress` of 0.5 draws nothing while this is false.
   */
  showProgress?: boolean;
  /** From 0 to 1. */
  progress?: number;
  /**
   * Shows the button even without `onPressRetry`, which then has no press handler.
   */
  showRetryButton?: boolean;
  /**
   * Called without arguments: the press event stays in here.
   */
  onPressRetry?: () => void;
  showRemoveButton?: boolean;
  onPressRemove?: () => void;
  /**
   * Reaches the outer container only, and wins over its own style where both set the same
   * property.
   */
  customStyle?: StyleProp<ViewStyle>;
};

/** At the sides no more than half of the gap between the two buttons. */
const HIT_SLOP = { top: 12, bottom: 12, left: 4, right: 4 };

export function FileUpload({
  icon,
  title,
  summary,
  errorText,
  showProgress = false,
  progress = 0,
  showRetryButton = false,
  onPressRetry,
  showRemoveButton = false,
  onPressRemove,
  customStyle,
}: FileUploadProps) {
  // The optional parts end in `null` instead of using `&&`, so that an empty `errorText` never
  // becomes a bare string inside a View.
  return (
    <View style={[styles.upload, customStyle]} testID={FileUpload.testIds.ROOT}>
      <View style={styles.file}>
        <Icon
          name={icon || 'file'}
          size={33}
          color={palette.tessal.tokenColorBlueGrey}
          testID={FileUpload.testIds.ICON}
        />
        <View style={styles.text}>
          <FileName name={title} style={styles.title} />
          <View style={styles.details}>
            <Typography use="captionSmall" style={styles.summary}>
              {summary}
            </Typography>
            {errorText ? (
              <Typography use="captionSmall" style={styles.error}>
                {errorText}
              </Typography>
            ) : null}
          </View>
        </View>
        {showRetryButton ? (
          <TouchableOpacity
            style={styles.button}
            onPress={onPressRetry && (() => onPressRetry())}
            hitSlop={HIT_SLOP}
            role="button"
            accessibilityLabel="Retry"
            testID={FileUpload.testIds.RETRY_BUTTON}
          >
            <Icon
              name="replay"
              size={22}
              color={palette.tessal.tokenColorPrimaryRed}
              testID={FileUpload.testIds.ICON}
            />
          </TouchableOpacity>
        ) : null}
        {showRemoveButton ? (
          <TouchableOpacity
            style={[styles.button, styles.removeButton]}
            onPress={onPressRemove && (() => onPressRemove())}
            hitSlop={HIT_SLOP}
            role="button"
            accessibilityLabel="Remove"
            testID={FileUpload.testIds.REMOVE_BUTTON}
          >
            <Icon
              name="cross"
              size={16}
              color={palette.tessal.tokenColorBlueGrey}
              testID={FileUpload.testIds.ICON}
            />
          </TouchableOpacity>
        ) : null}
      </View>
      {showProgress ? <ProgressBar progress={progress} /> : null}
    </View>
  );
}

// `ICON` marks the file's icon and those of both buttons, so a row with both has three matches:
// look for a button by its own id.
FileUpload.testIds = createTestIds('kernwell-native-file-upload', {
  ICON: 'icon',
  REMOVE_BUTTON: 'remove-button',
  RETRY_BUTTON: 'retry-button',
});

/**
 * `text` takes the width that the icon and the buttons leave, which gives a long name an edge to
 * be shortened at.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  upload: { gap: spacing(1) },
  file: { flexDirection: 'row', gap: spacing(1) },
  text: { flex: 1 },
  title: { color: tessal.tokenColorBlack },
  details: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing(1) },
  summary: { fontSize: 12, color: tessal.tokenColorBlueGrey },
  error: { fontSize: 12, color: tessal.tokenColorPrimaryRed },
  button: { width: spacing(3), height: spacing(3), alignItems: 'center' },
  removeButton: { justifyContent: 'center', top: 2 },
}));
