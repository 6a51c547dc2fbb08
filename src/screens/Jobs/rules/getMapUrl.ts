import { GOOGLE_MAPS_URL } from '@/config';

export const getMapUrl = (postcode: string) =>
  GOOGLE_MAPS_URL + postcode.split(/\s/).map(encodeURIComponent).join('+');
