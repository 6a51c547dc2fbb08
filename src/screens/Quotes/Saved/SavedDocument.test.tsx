/*
 * Tests the saved document's loader, notices, retry, file handling and tap shield under fake
 * timers. The preview is mocked to print its path, which lets a test read which PDF is on show. A
 * reference passes through `getDownloadURL`, which returns it unchanged, and `files.download`,
 * which puts `file:` in front, so `a.pdf` appears as `file:a.pdf`. Changes of the stored quote are
 * played by rendering again with other fields.
 */
import { TapShield } from '@bwk/kit/overlay';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import Toast from 'react-native-toast-message';
import { QuotePdfType } from '@/api';
import { type Quote, QuoteStatus } from '@/schemas';
import { files } from '@/services/files';
import { getDownloadURL } from '@/services/storage';
import { setPdfRequestFailed } from '../hooks/pdfRequests';
import { SavedDocument } from './SavedDocument';

// Jest hoists these calls above the imports, so the component already loads with the mocks. The
// two types need different values, because the component compares them.
jest.mock('@/api', () => ({ QuotePdfType: { Invoice: 1, Quote: 2 } }));
jest.mock('@/services/files', () => ({ files: { download: jest.fn(), remove: jest.fn() } }));
jest.mock('@/services/storage', () => ({ getDownloadURL: jest.fn() }));
jest.mock('../hooks/useQuoteNavigation', () => ({ useQuoteNavigation: () => ({}) }));
jest.mock('../hooks/useQuoteDetails', () => ({
  // Resolves without touching the quote: an accepted request is not yet a PDF.
  useQuoteDetails: () => ({ generatePDF: async () => {} }),
}));
jest.mock('./PdfPreview', () => {
  // Required in here because a hoisted factory can't use the file's imports.
  const { Text } = require('react-native');
  return { PdfPreview: ({ localFilePath }: any) => <Text>{localFilePath ?? 'skeleton'}</Text> };
});

const NOTICE = "We're generating your quote. Please check back here shortly.";

const Menu = () => <Text>summary</Text>;
/**
 * Tests share the id `q` unless they pass their own, and a quote has just the fields that its test
 * names.
 */
const saved = (fields: Partial<Quote>, type = QuotePdfType.Quote) => (
  <SavedDocument quote={{ quoteId: 'q', ...fields } as Quote} type={type} Menu={Menu} testID="q" />
);
/**
 * The async variant also lets promises settle between timers, so `wait(0)` is enough to finish a
 * mocked fetch.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

// Calls are counted across tests unless cleared. `mockReset` drops the implementation as well, so
// the default one is set again right after it.
beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(files.remove).mockClear();
  jest.mocked(getDownloadURL).mockImplementation(async path => path);
  jest
    .mocked(files.download)
    .mockReset()
    .mockImplementation(async ({ url, name }) => ({ uri: `file:${url}`, name }));
});
afterEach(() => jest.useRealTimers());

test('the loader of a fresh quote gives way to a notice, and that to the PDF', async () => {
  const lastUpdatedAt = new Date();
  await render(saved({ lastUpdatedAt }));
  // 9,999 and then 1 pin the limit to exactly 10,000 milliseconds.
  await wait(9_999);
  expect(screen.getByTestId('loader')).toBeTruthy();
  await wait(1);
  expect(screen.getByText(NOTICE)).toBeTruthy();
  expect(screen.getByText('summary')).toBeTruthy();

  await screen.rerender(saved({ lastUpdatedAt, pdfReference: 'a.pdf' }));
  await wait(0);
  expect(screen.getByText('file:a.pdf')).toBeTruthy();
  expect(screen.queryByText(NOTICE)).toBeNull();
});

// Each row has the end of the test's name, the fields that arrive after 500 milliseconds, and the
// expected number of toasts. The toast is due at 1,000, so a PDF at 500 still cancels it.
test.each([
  ['is announced long before the notice', {}, 1],
  ['that is soon over is not announced', { pdfReference: 'a.pdf' }, 0],
])("the wait for an invoice's PDF %s", async (_, fields, announcements) => {
  const show = jest.spyOn(Toast, 'show').mockClear().mockImplementation();
  const invoice = { lastUpdatedAt: new Date() };
  await render(saved(invoice, QuotePdfType.Invoice));
  await wait(500);
  await screen.rerender(saved({ ...invoice, ...fields }, QuotePdfType.Invoice));
  await wait(500);
  expect(show).toHaveBeenCalledTimes(announcements);
  // By now 10,000 milliseconds have passed, the time at which the notice is due, and it must bring
  // no second toast.
  await wait(9_000);
  expect(show).toHaveBeenCalledTimes(announcements);
});

test('a new quote is waited for, though the clock is an hour fast', async () => {
  // Records for this id a request that has not failed. The loader is then expected for the full
  // ten seconds, although the date lies 3,600,000 milliseconds back.
  setPdfRequestFailed('new', false);
  const anHourAgo = Date.now() - 3_600_000;
  await render(saved({ quoteId: 'new', lastUpdatedAt: new Date(anHourAgo) }));
  await wait(9_999);
  expect(screen.getByTestId('loader')).toBeTruthy();
  await wait(1);
  expect(screen.getByText(NOTICE)).toBeTruthy();

  // Edited on another device.
  await screen.rerender(saved({ quoteId: 'new', lastUpdatedAt: new Date(anHourAgo + 10_000) }));
  // The date has moved by ten seconds and is still almost an hour old, yet the menu must be there,
  // not the loader or the retry view.
  expect(screen.getByText('summary')).toBeTruthy();
});

test('a retry that brings no PDF can be repeated after ten seconds', async () => {
  const retry = () => screen.getByRole('button', { name: 'Retry generating PDF' });
  // An age of exactly ten seconds already counts as failed, so the retry button is there at once.
  await render(saved({ lastUpdatedAt: new Date(Date.now() - 10_000) }));
  await fireEvent.press(retry());
  // A newer date but still no PDF: the retry view must stay, as `retry` throws when the button is
  // gone.
  await screen.rerender(saved({ lastUpdatedAt: new Date() }));
  await wait(9_000);
  expect(retry()).toBeBusy();
  await wait(1_000);
  expect(retry()).not.toBeBusy();
});

test('a slow fetch for an old reference is dropped', async () => {
  // Only the first lookup is slow. `setTimeout` hands `path` to `resolve` after 500 milliseconds,
  // while the second lookup falls back to the immediate default.
  jest
    .mocked(getDownloadURL)
    .mockImplementationOnce(path => new Promise(resolve => setTimeout(resolve, 500, path)));
  await render(saved({ pdfReference: 'old.pdf' }));
  await screen.rerender(saved({ pdfReference: 'new.pdf' }));
  await wait(500);
  expect(screen.getByText('file:new.pdf')).toBeTruthy();
  // The old file is still downloaded, after the new one, and must then be deleted. The match
  // includes the array's length, so the new file must not have been removed.
  expect(jest.mocked(files.remove).mock.calls).toMatchObject([[{ uri: 'file:old.pdf' }]]);
});

test('two open documents have a preview file each, which goes with its screen', async () => {
  await render(
    <>
      {saved({ pdfReference: 'a.pdf' })}
      {saved({ pdfReference: 'b.pdf' })}
    </>,
  );
  await wait(0);
  await screen.unmount();
  // Compares names, not addresses: with one name for both, the second download could overwrite the
  // file that the first screen shows.
  const removed = jest.mocked(files.remove).mock.calls.map(([{ name }]) => name);
  expect(new Set(removed).size).toBe(2);
});

test('a new PDF under the old path is fetched, other changes fetch nothing', async () => {
  const quote = { pdfReference: 'a.pdf', lastUpdatedAt: new Date(1) };
  await render(saved(quote));
  // Another `Date` object with the same time, so this fails if dates are compared by identity.
  await screen.rerender(saved({ ...quote, lastUpdatedAt: new Date(1), title: 'Renamed' }));
  await wait(0);
  expect(files.download).toHaveBeenCalledTimes(1);
  await screen.rerender(saved({ ...quote, lastUpdatedAt: new Date(2) }));
  await wait(0);
  expect(files.download).toHaveBeenCalledTimes(2);
});

test('buttons that a new status has moved take no second tap', async () => {
  const quote = { pdfReference: 'a.pdf', status: QuoteStatus.DRAFT };
  const shield = () => screen.queryByTestId(TapShield.testIds.ROOT);
  await render(saved(quote));
  // Lets a shield from the first render run out, so that the one seen below can only come from the
  // new status.
  await wait(1_000);
  expect(shield()).toBeNull();
  await screen.rerender(saved({ ...quote, status: QuoteStatus.SHARED }));
  expect(shield()).toBeOnTheScreen();
  await wait(400);
  expect(shield()).toBeNull();
});
