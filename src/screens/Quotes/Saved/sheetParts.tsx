import { Typography } from '@bwk/kit';
import { createTessalStyles, palette } from '@bwk/style';
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { amountFormatter, Separator } from '@/components';
import type { Quote } from '@/schemas';
import { QuoteStatusPill } from '../parts/QuoteStatusPill';
import { quoteDateFormatter } from '../rules/formats';
import { SAVED_COPY } from '../texts';

interface SummaryProps {
  heading: string;
  quote: Quote;
  /** Stands beside the status. */
  date?: Date;
  dateColor?: string;
  children?: ReactNode;
  testIds: { STATUS_PILL: string; STATUS_DATE: string };
}

export const Summary = ({ heading, quote, date, dateColor, children, testIds }: SummaryProps) => (
  <View>
    <Typography use="pageHeader" useVariant="bodySMSemiBold" isBranded style={styles.heading}>
      {`${heading}: ${quote.referenceNumber}`}
    </Typography>
    <Separator />
    <View style={styles.body}>
      <Typography use="bodySmall" style={styles.label}>
        {SAVED_COPY.TOTAL}
      </Typography>
      <View style={styles.totalRow}>
        <Typography useVariant="headingMDSemiBold" style={styles.total}>
          {amountFormatter(quote.totalAmount)}
        </Typography>
        <QuoteStatusPill status={quote.status} testID={testIds.STATUS_PILL} />
        {date && (
          <Typography
            use="bodySmall"
            style={dateColor ? { color: dateColor } : null}
            testID={testIds.STATUS_DATE}
          >
            {quoteDateFormatter(date)}
          </Typography>
        )}
      </View>
      {children}
    </View>
  </View>
);

interface ActionLinkProps {
  label: string;
  color?: string;
  isDisabled?: boolean;
  onPress: () => void;
  testID: string;
}

export const ActionLink = ({
  label,
  color = palette.tessal.tokenColorSystemLinkBlue,
  isDisabled,
  onPress,
  testID,
}: ActionLinkProps) => (
  <Pressable
    role="button"
    disabled={isDisabled}
    onPress={() => onPress()}
    style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    testID={testID}
  >
    <Typography
      use="bodyMedium"
      isCentred
      style={{ color: isDisabled ? palette.system.tokenLegacyColorTextDisabled : color }}
    >
      {label}
    </Typography>
  </Pressable>
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  heading: { paddingHorizontal: spacing(3), paddingBottom: spacing(1.5) },
  body: { paddingHorizontal: spacing(3), paddingTop: spacing(1.5), paddingBottom: spacing(2) },
  label: { color: tessal.tokenColorBlueGrey },
  totalRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing(1) },
  total: { marginRight: 'auto', color: tessal.tokenColorBlack },
  link: {
    minHeight: 48,
    justifyContent: 'center',
    borderTopWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
  },
  pressed: { backgroundColor: tessal.tokenColorLightBlue },
}));
