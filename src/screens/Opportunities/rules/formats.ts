/** "1 lead", "0 leads". */
export const counted = (count: number, word: string) => `${count} ${pluralise(count, word)}`;

export const pluralise = (count: number, word: string) => (count === 1 ? word : `${word}s`);

export const formatPrice = (amount: number) =>
  Number.isInteger(amount) ? String(amount) : amount.toFixed(2);

export const getLeadsRemainingText = (count: number) =>
  count === 0 ? 'No leads left' : `${counted(count, 'lead')} left`;
