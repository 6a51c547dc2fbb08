/*
 * Lists the progress statuses in a modal and reports the one that is pressed. On a phone it is a
 * sheet at the bottom of the screen, on a desktop a small dialog. It holds no state of its own:
 * the parent decides when it is visible, and nothing is saved here.
 */
import { Icon, Modal, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Separator, useDeviceMediaQuery } from '@/components';
import { AcceptedStatus } from '@/schemas';
import { ACCEPTED_STATUS_OPTIONS_LIST, JOBS_STATUS_PROGRESS } from '../../texts';

interface JobsStatusUpdateProps {
  /**
   * Marks the matching row as selected and gives it a tick. Without a status no row is marked.
   */
  status?: AcceptedStatus;
  isVisible: boolean;
  /**
   * Serves the cross as well as the modal's own close and back events.
   */
  onClose: () => void;
  /**
   * Pressing a row doesn't hide the modal by itself, so the handler has to change isVisible. The
   * row of the present status can be pressed too and is reported like the others.
   */
  onStatusSelected: (status: AcceptedStatus) => void;
}

/** The steps that a job can have come to. */
export function JobsStatusUpdate({
  status,
  isVisible,
  onClose,
  onStatusSelected,
}: JobsStatusUpdateProps) {
  // Added as padding below the last row, which keeps it clear of the system area at the bottom
  // edge.
  const { bottom } = useSafeAreaInsets();
  // The desktop layout passes no container style, so the modal's own placement applies there.
  const layout = useDeviceMediaQuery({
    mobile: { backdrop: styles.atBottom, card: styles.sheet },
    desktop: { backdrop: undefined, card: styles.dialog },
  });

  return (
    <Modal
      visible={isVisible}
      label={JOBS_STATUS_PROGRESS.JOBS_PROGRESS_TITLE}
      onClose={onClose}
      onBack={onClose}
      containerStyle={layout.backdrop}
      style={[styles.card, layout.card, { paddingBottom: bottom }]}
      testID={JobsStatusUpdate.testIds.MODAL}
    >
      <View style={styles.titleBar}>
        <Typography use="pageHeader" isCentred allowFontScaling={false} style={styles.title}>
          {JOBS_STATUS_PROGRESS.JOBS_PROGRESS_TITLE}
        </Typography>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Close"
          hitSlop={16}
          onPress={onClose}
          testID={JobsStatusUpdate.testIds.CLOSE_ICON}
        >
          <Icon name="cross" size={16} />
        </Pressable>
      </View>
      {ACCEPTED_STATUS_OPTIONS_LIST.map(({ item, value }) => {
        // The tick takes the same colour as its label, so Lost stands out in both.
        const colour = value === AcceptedStatus.Lost ? styles.lost : styles.option;
        return (
          <View key={value} style={styles.row}>
            <Separator />
            <Pressable
              accessibilityRole="button"
              accessibilityState={{ selected: status === value }}
              aria-current={status === value || undefined}
              style={styles.rowContent}
              onPress={() => onStatusSelected(value)}
              testID={`${JobsStatusUpdate.testIds.ROOT}-${item.toLowerCase()}`}
            >
              <Typography
                use="bodySemiBold"
                allowFontScaling={false}
                style={[styles.label, colour]}
              >
                {item}
              </Typography>
              {status === value && <Icon name="check" size={16} style={colour} />}
            </Pressable>
          </View>
        );
      })}
    </Modal>
  );
}

// The rows have no entry here: their IDs are ROOT plus the label in lower case, so a label "On
// hold" would end in "-on hold". Rewording a label therefore changes its test ID.
JobsStatusUpdate.testIds = createTestIds('jobs-status-update', {
  MODAL: 'modal',
  CLOSE_ICON: 'close-icon',
});

/**
 * The card's own padding is removed so that the separators can run from edge to edge; the title
 * bar and the rows bring their own.
 */
const styles = createTessalStyles(({ palette: { tessalV3 }, spacing }) => ({
  atBottom: { justifyContent: 'flex-end' },
  card: { padding: 0 },
  sheet: { width: '100%', margin: 0 },
  dialog: { width: 375, maxHeight: 375 },
  titleBar: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    padding: spacing(2),
  },
  // As far from the left edge as the cross is wide, so that the title stands in the middle.
  title: { flex: 1, marginLeft: spacing(2) },
  row: { alignSelf: 'stretch' },
  rowContent: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(2),
  },
  label: { flex: 1 },
  option: { color: tessalV3.tokenDefault500 },
  lost: { color: tessalV3.tokenPrimary700 },
}));
