import { subHours } from 'date-fns/subHours';
import type { Lead, Review, ReviewRequest } from '@/schemas';
import { formatRating, mapOverallRatingToRatingStats, mapRatingToRatingStats } from './ratings';
import {
  extractStartOfPostCode,
  mergeRequestRows,
  requestedVia,
  restOfFirstDay,
  reviewLink,
} from './requests';
import { filterAndMapToReviewers } from './reviewers';

const scores = (...values: (number | null)[]) => {
  const [qualityOfWorkmanship, tidiness, reliabilityAndTimekeeping, courtesy] = values;
  return { qualityOfWorkmanship, tidiness, reliabilityAndTimekeeping, courtesy };
};

test.each([
  [7, '7.0'],
  [scores(9, 8, null, 10), '9.0'],
  [scores(8, 9, 8, 8), '8.3'],
  [scores(0, 10), '5.0'],
  [scores(null, null, null, null), '0.0'],
])('the rating %j reads %s', (rating, text) => expect(formatRating(rating)).toBe(text));

test('a review and the year list their criteria in different orders; only the year is rounded', () => {
  const lines = (stats: object[]) => stats.map(stat => Object.values(stat).join(' '));
  expect(lines(mapRatingToRatingStats(scores(7.25, 0, 9, null)))).toEqual([
    'Workmanship 7.25',
    'Tidiness 0',
    'Timekeeping 9',
  ]);
  const yearly = {
    courtesyAverage: null,
    tidinessAverage: 0,
    timekeepingAverage: 9,
    qualityAverage: 8.25,
    ratingAverage: 8,
    reviewCount: 3,
  };
  expect(lines(mapOverallRatingToRatingStats(yearly))).toEqual([
    'Workmanship 8.3',
    'Timekeeping 9.0',
    'Tidiness 0.0',
  ]);
});

test.each<[object, boolean]>([
  [{ reviewer: { firstName: 'Ann', email: 'ann@homeowners.example' } }, true],
  [{ reviewer: { firstName: 'Ann', mobileNumber: '07700900123' } }, true],
  [{ reviewer: { firstName: 'Ann', phoneNumber: '01174960123' } }, true],
  [{ reviewer: { firstName: 'Ann', email: '' } }, false],
  [{ reviewer: { firstName: '', lastName: 'Lee', phoneNumber: '01174960123' } }, false],
  [{ reviewer: { firstName: 'Ann', phoneNumber: '01174960123' }, dateCreated: undefined }, false],
  [{ reviewer: undefined }, false],
])('the review %j gives a reviewer: %s', (fields, isListed) => {
  const review = { id: 'r', dateCreated: new Date(), ...fields } as Review;
  expect(filterAndMapToReviewers([review])).toHaveLength(Number(isListed));
});

test('rows are newest first, requests before leads, and a requested lead gives way', () => {
  const request = (id: string, time: number, jobId?: string) =>
    ({ id, jobId, dateCreated: new Date(time) }) as ReviewRequest;
  const lead = (jobId: string, time: number) => ({ jobId, dateCreated: new Date(time) }) as Lead;

  const rows = mergeRequestRows(
    [request('for A', 3, 'A'), request('typed', 2), request('no job', 0, '')],
    [lead('A', 1), lead('B', 2), lead('C', 4), lead('', 1)],
  );
  expect(rows.map(row => (row.type === 'lead' ? `lead ${row.data.jobId}` : row.data.id))).toEqual([
    'lead C',
    'for A',
    'typed',
    'lead B',
    'lead ',
    'no job',
  ]);

  const all = [request('newest', 3), request('for A', 2, 'A')];
  expect(mergeRequestRows(all, [lead('A', 1)], 1).map(({ data }) => data)).toEqual([all[0]]);
  expect(mergeRequestRows(undefined, [lead('A', 1)])).toEqual([]);
});

test('the first day ends after 24 hours', () => {
  const now = new Date();
  const rest = (hours: number) => restOfFirstDay(subHours(now, hours), now);
  expect([23, 24, 25].map(rest)).toEqual([60 * 60_000, 0, 0]);
});

test.each([
  ['SW1A 1AA', 'SW1A'],
  ['ls1 4ap', 'ls1'],
  ['B33 8TH', 'B33'],
  ['W1A 0AX', 'W1A'],
  ['Flat 1, N1 9GU', 'N1'],
  ['SW1A', ''],
  ['GIR 0AA', ''],
  [undefined, ''],
])('the postcode %s starts with "%s"', (postcode, start) =>
  expect(extractStartOfPostCode(postcode)).toBe(start),
);

test.each([
  [{ email: 'a', phone: '1' }, 'email & phone'],
  [{ email: 'a' }, 'email'],
  [{ phone: '1' }, 'phone'],
  [{}, 'phone'],
])('%j was requested via %s', (request, text) => expect(requestedVia(request)).toBe(text));

test('trade id 0 leaves its segment of the link empty', () =>
  expect(reviewLink(0)).toContain('/give-feedback/?utm_source='));
