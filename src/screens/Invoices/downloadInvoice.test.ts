/*
 * Checks that a bad id or a missing token stops the download before any request, and how an odd id
 * and a refused request come out.
 */
import { DownloadError, files } from '@/services/files';
import { getFirebaseAuthToken } from '@/services/firebase';
import { downloadInvoice } from './downloadInvoice';

// Replaces just the inner module, so DownloadError stays a real class that the instanceof check in
// downloadInvoice can recognise.
jest.mock('@/services/files/files', () => ({ files: { download: jest.fn() } }));
jest.mock('@/services/firebase', () => ({ getFirebaseAuthToken: jest.fn(async () => 'token') }));

const download = jest.mocked(files.download);
// Clears recorded calls and queued results, on which the "not called" checks depend.
beforeEach(() => download.mockReset());

test.each(['', '.', '..', '../7', 'a\\b'])(
  'the id "%s" is refused before any request',
  async id => {
    await expect(downloadInvoice(7, id)).rejects.toThrow('not valid');
    expect(download).not.toHaveBeenCalled();
  },
);

test('nothing is asked for without a token', async () => {
  // Holds for one call only; the next test gets 'token' again.
  jest.mocked(getFirebaseAuthToken).mockResolvedValueOnce(null);
  await expect(downloadInvoice(7, 'A')).rejects.toThrow('accessToken was null or undefined');
  expect(download).not.toHaveBeenCalled();
});

test('an id stays one segment of the address, and a refusal names its status', async () => {
  download.mockRejectedValueOnce(new DownloadError(404));
  await expect(downloadInvoice(7, 'A?b#c')).rejects.toThrow('Status code: 404');
  // Encoded as %3F and %23, the "?" and "#" can't start a query or a fragment.
  expect(download.mock.lastCall![0].url).toMatch(/\/api\/zuora\/request\/7\/A%3Fb%23c$/);
});
