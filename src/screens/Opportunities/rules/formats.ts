/*
 * Turns prices and lead counts into display text; pence appear only when there are some.
 */
import { counted } from '@/components';

export const formatPrice = (amount: number) =>
  Number.isInteger(amount) ? String(amount) : amount.toFixed(2);

export const getLeadsRemainingText = (count: number) =>
  count === 0 ? 'No leads left' : `${counted(count, 'lead')} left`;
