/*
 * Checks that a failed share ends in an error toast. The mocked download and canShare succeed, so
 * the rejected share is the failure under test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import Toast from 'react-native-toast-message';
import { hideToast } from '@/components';
import { InvoiceDetails } from './InvoiceDetails';

jest.mock('@/session', () => ({ useUserContext: () => ({ companyId: 7 }) }));
jest.mock('@/components/PdfViewer/PdfViewer', () => ({ PdfViewer: () => null }));
jest.mock('@/services/files', () => ({
  files: { canShare: async () => true, share: () => Promise.reject(new Error('No sheet')) },
}));
jest.mock('./downloadInvoice', () => ({ downloadInvoice: async () => ({ uri: 'file:///a.pdf' }) }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // Supplies the invoice id that a navigator would otherwise provide, as none is rendered here.
  useRoute: () => ({ params: { invoiceId: 'a' } }),
}));

// A toast's timer would outlive the test.
afterEach(hideToast);

it('says so when the invoice cannot be shared', async () => {
  // Keeps the toast from really appearing while its arguments are recorded.
  const show = jest.spyOn(Toast, 'show').mockImplementation(() => {});
  await render(<InvoiceDetails />);
  // findByText waits for the button, as the mocked promises settle only after the first render.
  await fireEvent.press(await screen.findByText('Share invoice'));
  expect(show).toHaveBeenCalledWith(expect.objectContaining({ type: 'error' }));
});
