/*
 * Shows a list of recipients as radio buttons inside an accordion, with the chosen one as its
 * summary. It keeps no choice of its own: the parent passes the selected id, and a press hands the
 * pressed row's id back through onSelect. The recipients are first turned into rows of an id and
 * one or two lines of text, from which both the summary and the options are drawn.
 */
import { BasicAccordion, Typography } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles } from '@bwk/style';
import { useWindowDimensions, View } from 'react-native';
import type { NotificationPreference } from '@/schemas';
import { idOf } from './recipients';
import { JOB_NOTIFICATIONS_COPY } from './texts';

/**
 * The height of a row at the normal font size.
 */
const ROW_HEIGHT = 65;

interface JobNotificationsAccordionProps {
  /**
   * Decides whether a row shows the email address or the mobile number, and which heading is read
   * out.
   */
  type: 'email' | 'sms';
  recipients: NotificationPreference[];
  /** A recipient's id. */
  selected?: string;
  onSelect: (id: string) => void;
  isDisabled?: boolean;
  testID: string;
}

/** Picks one of the company's recipients. */
export function JobNotificationsAccordion({
  type,
  recipients,
  selected,
  onSelect,
  isDisabled,
  testID,
}: JobNotificationsAccordionProps) {
  // The accordion is told its height in advance, so rows have a fixed one that grows with the
  // font. A scale of 1.2 gives 78, while 0.8 keeps 65.
  const rowHeight = ROW_HEIGHT * Math.max(1, useWindowDimensions().fontScale);
  const channel = type === 'email' ? JOB_NOTIFICATIONS_COPY.EMAIL : JOB_NOTIFICATIONS_COPY.SMS;
  const rows = recipients.map(recipient => {
    const { labelName, email, mobileNumber } = recipient;
    // A recipient labelled Jo gives "Jo:" and the address below it. Without a label, the filter
    // leaves the address alone.
    const lines = [labelName && `${labelName}:`, type === 'email' ? email : mobileNumber];
    return { id: idOf(recipient), lines: lines.filter(Boolean) };
  });
  // Stays empty when nothing is selected or the selected id is no longer in the list. The trim
  // below then removes the space left at the end of the label.
  const summary = rows.find(({ id }) => id === selected)?.lines.join(' ') ?? '';

  // An empty list disables the accordion, as there is nothing to open. Rows are keyed by place
  // because two identical entries would share an id.
  return (
    <BasicAccordion
      primaryItem={summary}
      accessibilityLabel={`${channel} recipient ${summary}`.trim()}
      height={rows.length * rowHeight}
      isDisabled={isDisabled || rows.length === 0}
      style={styles.accordion}
      testID={testID}
    >
      <View role="radiogroup" aria-label={channel}>
        {rows.map(({ id, lines }, place) => (
          <Pressable
            key={place}
            role="radio"
            aria-checked={id === selected}
            onPress={() => onSelect(id)}
            style={[styles.row, { height: rowHeight }, id === selected && styles.selected]}
            testID="job-notifications-accordion-accordion-option"
          >
            {lines.map(line => (
              <Typography
                key={line}
                use="bodyBold"
                numberOfLines={1}
                isBranded={id === selected}
                isDisabled={isDisabled}
              >
                {line}
              </Typography>
            ))}
          </Pressable>
        ))}
      </View>
    </BasicAccordion>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  accordion: { borderRadius: 4, overflow: 'hidden' },
  row: {
    justifyContent: 'center',
    paddingHorizontal: spacing(2),
    borderTopWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
  },
  selected: { backgroundColor: tessal.tokenColorLightBlue },
}));
