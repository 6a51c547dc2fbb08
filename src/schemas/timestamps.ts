import { Timestamp } from 'firebase/firestore';

/** The stored timestamp type itself, for instance tests. */
export const TimestampInstance = Timestamp;

export const timestampFromDate = (date: Date) => Timestamp.fromDate(date);

export const timestampNow = () => Timestamp.now();
