import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SOMETHING_WENT_WRONG } from '@/config';
import { getCollectionWithSchema } from '@/services/firestore';
import { Services } from './Services';

jest.mock('@/services/firestore/getCollectionWithSchema');
jest.mock('@/session', () => ({
  useCompanyId: () => 7,
  useCompanyContext: () => ({ companyV2: { services: [] } }),
}));

it('says that the services could not be read, and reads them again', async () => {
  jest
    .mocked(getCollectionWithSchema)
    .mockRejectedValueOnce(new Error('No signal'))
    .mockResolvedValueOnce({ empty: false, size: 1, data: () => [{ id: 'a', name: 'Call-outs' }] });
  const client = new QueryClient({
    defaultOptions: { queries: { retry: false, gcTime: Infinity } },
  });
  await render(
    <QueryClientProvider client={client}>
      <Services />
    </QueryClientProvider>,
  );

  expect(await screen.findByText(SOMETHING_WENT_WRONG)).toBeTruthy();
  await fireEvent.press(screen.getByText('Refresh page'));
  expect(await screen.findByText('Call-outs')).toBeTruthy();
});
