/*
 * Draws one figure as a card: icon, label, number and its change against the period before, with
 * an optional explanation and an optional alert at the foot. The wording and colour of the change
 * come from the performance rules, while the texts and the alert's action come from the caller.
 * The explanation opens in a popover and closes when its text is pressed. Nothing is stored here.
 */
import { Icon, type IconName, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, tessal, useLargeDesktopMediaQuery } from '@bwk/style';
import { Pressable, Text, View } from 'react-native';
import { applyAlpha, Popover } from '@/components';
import { IS_WEB } from '@/config';
import { getPercentageColor, getPercentageString } from './performanceRules';

/**
 * The alert's content and action travel as one object, so a card has either a complete alert or
 * none. It is exported for the list that builds it.
 */
export interface AlertMessageInfo {
  boldText: string;
  regularText: string;
  iconName: IconName;
  onPress: () => void;
}

interface MetricCardProps {
  label: string;
  iconName: IconName;
  /**
   * If left out it is drawn as 0, so a card without data still has a number.
   */
  statistic?: number;
  /** The change against the period before. */
  percentage?: number;
  /**
   * Follows the percentage directly, so it must bring its own leading space, as in " in last
   * week".
   */
  percentageText?: string;
  /** An explanation, behind a question mark. */
  queryLabel?: string;
  /**
   * Undefined leaves the alert out; the card itself doesn't judge whether there is something to
   * report.
   */
  alertMessageInfo?: AlertMessageInfo;
  /** Leaves the change out. */
  disableLabel?: boolean;
}

/**
 * The IDs are the same for each card, so where several are drawn a search by ID finds several
 * matches.
 */
const testIds = createTestIds('metric-card', {
  ALERT_MESSAGE: 'alert-message',
  QUERY_ICON: 'query-icon',
  QUERY_LABEL: 'query-label',
});

/**
 * The defaults replace undefined only. A percentage of 0, given or by default, reads as "no
 * change", so a caller without data must also set disableLabel to avoid claiming that.
 */
export function MetricCard({
  label,
  iconName,
  statistic = 0,
  percentage = 0,
  percentageText,
  queryLabel,
  alertMessageInfo,
  disableLabel = false,
}: MetricCardProps) {
  // The hook comes first so that it runs on each render; the tile size is then used just on the
  // web at large desktop width.
  const isTile = useLargeDesktopMediaQuery() && IS_WEB;

  // With percentage 12.345 and percentageText " in last 30 days" the change reads "Up +12.345% in
  // last 30 days". With 0 the rules' wording stands alone and percentageText is dropped. The
  // number and its change share an accessible view, so that a screen reader takes them as one
  // element.
  return (
    <View style={[styles.card, isTile && styles.tile]} testID={testIds.ROOT}>
      <View style={styles.row}>
        <View style={styles.iconBubble}>
          <Icon name={iconName} color={tessal.tokenColorPrimaryBlue} />
        </View>
        <View style={styles.lines}>
          <View style={styles.line}>
            <Typography use="bodySMSemiBold">{label}</Typography>
            {queryLabel ? <PopUpLabel title={label} text={queryLabel} /> : null}
          </View>
          <View accessible style={styles.line}>
            <Typography useVariant="header">{statistic}</Typography>
            {!disableLabel && (
              <Typography use="labelBold" style={styles.change}>
                <Text style={{ color: getPercentageColor(percentage) }}>
                  {getPercentageString(percentage)}
                </Text>
                {percentage !== 0 && percentageText}
              </Typography>
            )}
          </View>
        </View>
      </View>
      {alertMessageInfo && <AlertMessage {...alertMessageInfo} />}
    </View>
  );
}

MetricCard.testIds = testIds;

/**
 * The name "About" plus title is given to both the popover and its trigger, because the trigger
 * shows only an icon and has no text for a screen reader.
 */
const PopUpLabel = ({ title, text }: { title: string; text: string }) => (
  <Popover
    label={`About ${title}`}
    trigger={{
      'aria-label': `About ${title}`,
      style: styles.query,
      testID: testIds.QUERY_ICON,
      children: <Icon name="question" size={20} color={tessal.tokenColorBlueGrey} />,
    }}
    style={styles.popover}
  >
    {close => (
      <Pressable onPress={close}>
        <Typography use="bodySmall" isCentred isInverse testID={testIds.QUERY_LABEL}>
          {text}
        </Typography>
      </Pressable>
    )}
  </Popover>
);

/**
 * The whole strip is the button, not just the icon. The bold part is nested in the same text as
 * the rest, so both wrap as one sentence, and any space between them must be part of the strings.
 */
function AlertMessage({ boldText, regularText, iconName, onPress }: AlertMessageInfo) {
  return (
    <Pressable role="button" onPress={onPress} style={styles.alert} testID={testIds.ALERT_MESSAGE}>
      <Typography use="bodySmall" isBrandedSecondary style={styles.alertText}>
        <Typography use="bodySMBold" isBrandedSecondary>
          {boldText}
        </Typography>
        {regularText}
      </Typography>
      <Icon name={iconName} size={18} color={tessal.tokenColorPrimaryRed} />
    </Pressable>
  );
}

/**
 * As a tile the card keeps its full width but stops at 344, which lets several stand in a row. The
 * flex on lines and alertText gives the text the room that the icons leave.
 */
const styles = createTessalStyles(({ spacing }) => ({
  card: {
    width: '100%',
    justifyContent: 'center',
    padding: spacing(1.5),
    gap: spacing(1.5),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: tessal.tokenColorLightGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  tile: { maxWidth: 344, minHeight: 100 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(1.5) },
  iconBubble: {
    padding: spacing(1.25),
    borderRadius: spacing(3),
    backgroundColor: applyAlpha(tessal.tokenColorPrimaryBlue, 0.1),
  },
  lines: { flex: 1 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing(1),
  },
  change: { flex: 1, textAlign: 'right', color: tessal.tokenColorBlueGrey },
  // The finger gets more room than the icon takes.
  query: { margin: -spacing(1), padding: spacing(1) },
  popover: {
    width: 250,
    padding: spacing(1),
    backgroundColor: tessal.tokenColorNavyBlue,
  },
  alert: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: spacing(1.5),
    gap: spacing(1),
    borderRadius: 4,
    backgroundColor: applyAlpha(tessal.tokenColorPrimaryRed, 0.1),
  },
  alertText: { flex: 1 },
}));
