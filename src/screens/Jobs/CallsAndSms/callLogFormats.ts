/*
 * Turns the type, time and duration of a secure contact into display text.
 */
import { format } from 'date-fns/format';
import { SecureContactTypeEnum } from '@/api';

const TYPE_TEXTS = { [SecureContactTypeEnum.CALL]: 'Call', [SecureContactTypeEnum.SMS]: 'SMS' };

/**
 * A missing type, or one without a text in the table, gives an empty label.
 */
export const secureContactTypeText = (type?: SecureContactTypeEnum | null) =>
  TYPE_TEXTS[type as SecureContactTypeEnum] ?? '';

export const formatSecureContactDate = (date: Date) => format(date, 'h:mm a do MMM');

/**
 * Drops the fraction before padding: 65 / 60 is 1.08 and becomes "01".
 */
const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** Minutes and seconds; the minutes of a long call go beyond 59. */
export const formatSecureContactCallDuration = (seconds: number) =>
  `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`;
