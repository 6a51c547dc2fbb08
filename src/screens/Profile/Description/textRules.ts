/*
 * Rates a text's length, words the characters left and words the age of a save. Nothing is stored
 * and no clock is read, so a phrase ages only when it is asked for again with a later `now`.
 */
import { format } from 'date-fns/format';
import { formatDistanceStrict } from 'date-fns/formatDistanceStrict';
import { subDays } from 'date-fns/subDays';
import { subHours } from 'date-fns/subHours';
import { subMinutes } from 'date-fns/subMinutes';
import { counted, pluralise } from '@/components';
import { IDEAL_CHARACTER_LENGTH } from './texts';

/** From 0, empty, to 3, strong; 4 is beyond the maximum. */
export function getTextStrength(count: number, ideal: number, maximum?: number) {
  if (count === 0) return 0;
  if (count < ideal / 2) return 1;
  if (count < ideal) return 2;
  // A maximum of 0 means no limit, just like a missing one.
  return maximum && count > maximum ? 4 : 3;
}

export function getCharactersRemainingText(text: string, maximum: number) {
  const remaining = maximum - text.length;
  // The word goes by the size without the sign, so -1 gives "-1 character".
  const word = pluralise(Math.abs(remaining), 'character');
  return `${remaining} ${word}${remaining < 0 ? '' : ' remaining'}`;
}

export function calculateCharacterCountRemainingMessage(count: number) {
  const remaining = IDEAL_CHARACTER_LENGTH - count;
  return `${counted(remaining, 'character')} left`;
}

export function showLastTimeSaved(time: Date, now: Date) {
  // A save time ahead of `now` ends up here too.
  if (time > subMinutes(now, 1)) return '< 1 minute ago';
  if (time > subHours(now, 24)) {
    return formatDistanceStrict(time, now, { addSuffix: true, roundingMethod: 'floor' });
  }
  // A weekday names one day only within the past week; further back it needs the date.
  return format(time, time > subDays(now, 6) ? 'EEE HH:mm' : 'dd/MM/yyyy');
}
