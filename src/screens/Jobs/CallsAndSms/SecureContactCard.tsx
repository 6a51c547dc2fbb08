/*
 * Draws one call or text message as a card: its type and relative day, the number it came from,
 * then the exact time and, for a call, the duration. The wording comes from the format helpers,
 * while the card decides which parts there is data for. Whatever depends on the contact's time is
 * left out when that time can't be read.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';
import { View } from 'react-native';
import { type LogItem, SecureContactTypeEnum } from '@/api';
import { useToday } from '@/services/clock';
import { formatRelativeDate } from '../rules/relativeDates';
import {
  formatSecureContactCallDuration,
  formatSecureContactDate,
  secureContactTypeText,
} from './callLogFormats';

export function SecureContactCard({ cardDetails }: { cardDetails: LogItem }) {
  const now = useToday();
  const { secureContactType, fromPhoneNumber, contactTime, durationSeconds } = cardDetails;
  // parseISO doesn't throw on text it can't read but returns an Invalid Date, on which date-fns'
  // format would throw. That is why hasTime guards each use of the time below.
  const time = parseISO(contactTime ?? '');
  const hasTime = isValid(time);

  // The duration sits inside the row of the exact time, so a call without a valid time loses both.
  // A call with a time but no duration counts as 0 seconds and reads "00:00".
  return (
    <View style={styles.card} testID={TEST_IDS.ROOT}>
      <View style={styles.row}>
        <Typography use="caption" isBrandedSecondary>
          {secureContactTypeText(secureContactType)}
        </Typography>
        {hasTime && (
          <Typography use="caption" style={styles.grey}>
            {formatRelativeDate(time, now)}
          </Typography>
        )}
      </View>
      <Typography use="bodyBold">{fromPhoneNumber}</Typography>
      {hasTime && (
        <View style={styles.row}>
          <Typography use="bodySMSemiBold" style={styles.grey}>
            {formatSecureContactDate(time)}
          </Typography>
          {secureContactType === SecureContactTypeEnum.CALL && (
            <Typography use="bodySMSemiBold" style={styles.grey}>
              Duration: {formatSecureContactCallDuration(durationSeconds ?? 0)}
            </Typography>
          )}
        </View>
      )}
    </View>
  );
}

/**
 * Declared below the component that uses it, which works because the ids are read at render, after
 * the whole module has run.
 */
const TEST_IDS = createTestIds('secure-contact-card', {});

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  card: {
    marginBottom: spacing(1),
    paddingVertical: spacing(2),
    paddingHorizontal: spacing(3),
    gap: spacing(0.5),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLightGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: spacing(1) },
  grey: { color: tessal.tokenColorBlueGrey },
}));
