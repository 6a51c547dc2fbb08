/**
 * Clamps a date to a required lower bound and an optional upper one.
 */
interface DateRange {
  minimumDate: Date;
  maximumDate?: Date;
}

export function getNearestDateInRange(date: Date, { minimumDate, maximumDate }: DateRange) {
  if (maximumDate && date >= maximumDate) return maximumDate;
  return date > minimumDate ? date : minimumDate;
}
