/*
 * Checks both answers that loadUnlessPrintFile can give, against a mocked file service: true lets
 * the web view carry on, false means the address was taken over as a download.
 */
import { waitFor } from '@testing-library/react-native';
import { files } from '@/services/files';
import { loadUnlessPrintFile } from './printFiles';

// Here share rejects each time, so remove is reached only through the finally step after it.
jest.mock('@/services/files', () => ({
  files: {
    download: jest.fn(async ({ name }) => ({ name, uri: `file:///${name}` })),
    share: jest.fn(() => Promise.reject(new Error('No share sheet'))),
    remove: jest.fn(),
  },
}));

test('an ordinary page loads', () => {
  expect(loadUnlessPrintFile({ url: 'https://members.example/stickers.jpg' })).toBe(true);
});

test('a print file is saved without its query, and deleted even when sharing fails', async () => {
  const name = 'BWK%20Approved%20member%20-%20Print%20(Small).eps';
  const url = `https://members.example/${name}?tok=secret`;

  expect(loadUnlessPrintFile({ url })).toBe(false);
  expect(files.download).toHaveBeenCalledWith({ url, name });
  // The saving runs on after loadUnlessPrintFile has returned, so the deletion has to be waited
  // for.
  await waitFor(() => expect(files.remove).toHaveBeenCalledWith({ name, uri: `file:///${name}` }));
});
