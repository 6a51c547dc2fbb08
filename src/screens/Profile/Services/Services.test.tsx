import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SOMETHING_WENT_WRONG } from '@/config';
import { getCollectionWithSchema, updateConfirmed } from '@/services/firestore';
import { Services } from './Services';

const mockStored = [{ id: 'b', name: 'Free quotes' }];
jest.mock('@/services/firestore/getCollectionWithSchema');
jest.mock('@/services/firestore/transactions');
jest.mock('@/session', () => ({
  useCompanyId: () => 7,
  useCompanyContext: () => ({ companyV2: { services: mockStored } }),
}));

const read = jest.mocked(getCollectionWithSchema).mockResolvedValue({
  empty: false,
  size: 2,
  data: () => [{ id: 'a', name: 'Call-outs' }, ...mockStored],
});

async function openServices() {
  const client = new QueryClient({
    defaultOptions: { queries: { retry: false, gcTime: Infinity } },
  });
  await render(
    <QueryClientProvider client={client}>
      <Services />
    </QueryClientProvider>,
  );
}

it('says that the services could not be read, and reads them again', async () => {
  read.mockRejectedValueOnce(new Error('No signal'));
  await openServices();
  expect(await screen.findByText(SOMETHING_WENT_WRONG)).toBeTruthy();
  await fireEvent.press(screen.getByText('Refresh page'));
  expect(await screen.findByText('Call-outs')).toBeTruthy();
});

it('saves the ticks on top of the list that is stored by then', async () => {
  await openServices();
  for (const text of ['Call-outs', 'Free quotes', 'Save']) {
    await fireEvent.press(await screen.findByText(text));
  }
  const { document } = jest.mocked(updateConfirmed).mock.lastCall![0];
  const damaged = [{ id: 'd', name: 'Repairs', dateCreated: '1 May' }, 'Painting', null];
  const unread = { id: 'a', name: 'Call-outs', dateCreated: '1 May' };
  const services = [...mockStored, { id: 'c', name: 'Ticked elsewhere' }, unread, ...damaged];
  expect((document as (company: object) => unknown)({ services })).toEqual({
    services: [
      ...damaged,
      { id: 'c', name: 'Ticked elsewhere', dateModified: expect.any(Date) },
      {
        id: 'a',
        name: 'Call-outs',
        dateCreated: expect.any(Date),
        dateModified: expect.any(Date),
      },
    ],
  });
});
