/** The start of the same day on the device's clock, for comparing dates by day. */
export { startOfDay as removeTimeFromDate } from 'date-fns/startOfDay';
