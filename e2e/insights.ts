import type { Page } from '@playwright/test';

export const todo = (page: Page, name: string) => page.getByRole('checkbox', { name });

/** A company's `metrics` once its first review is published. */
export const ONE_REVIEW = {
  yearly: {
    courtesyAverage: 10,
    qualityAverage: 10,
    ratingAverage: 10,
    reviewCount: 1,
    tidinessAverage: 10,
    timekeepingAverage: 10,
  },
};
