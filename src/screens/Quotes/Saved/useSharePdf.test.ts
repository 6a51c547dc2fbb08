import { act, renderHook } from '@testing-library/react-native';
import type { Quote } from '@/schemas';
import { files } from '@/services/files';
import { endSession } from '@/services/sessionEnd';
import { useSharePdf } from './useSharePdf';

const mockUpdateStatus = jest.fn();
jest.mock('../hooks/useQuoteDetails', () => ({
  useQuoteDetails: () => ({ updateDocumentStatus: mockUpdateStatus }),
}));

test('a PDF that arrives after a log-out goes to nobody', async () => {
  let arrive = () => {};
  const file = { uri: 'file:///quote.pdf', name: 'quote.pdf' };
  jest
    .spyOn(files, 'download')
    .mockReturnValueOnce(new Promise(resolve => (arrive = () => resolve(file))));
  const share = jest.spyOn(files, 'share').mockResolvedValue();
  const options = { pdfAddress: 'https://pdf', logShare() {}, marksAsShared: true };
  const { result } = await renderHook(() => useSharePdf({ title: 'Quote' } as Quote, options));

  await act(async () => void result.current[0]());
  await endSession();
  await act(async () => arrive());
  expect(share).not.toHaveBeenCalled();
  expect(mockUpdateStatus).not.toHaveBeenCalled();
});
