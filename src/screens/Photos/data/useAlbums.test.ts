import { renderHook } from '@testing-library/react-native';
import { useAlbums } from './useAlbums';

let mockCompany: object;

jest.mock('@/session', () => ({ useCompanyContext: () => ({ companyV2: mockCompany }) }));

it('keeps what a change of the company’s record leaves alone', async () => {
  const record = (title: string) => ({
    albums: [{ id: 'baths' }, { id: 'boilers', title }],
    albumsOrder: ['baths', 'boilers'],
  });
  mockCompany = record('Old');
  const { result, rerender } = await renderHook(useAlbums);
  const before = result.current;

  mockCompany = record('Old');
  await rerender(undefined);
  expect(result.current).toBe(before);

  mockCompany = record('New');
  await rerender(undefined);
  expect(result.current[1]).toEqual({ id: 'boilers', title: 'New' });
  expect(result.current[0]).toBe(before[0]);
});
