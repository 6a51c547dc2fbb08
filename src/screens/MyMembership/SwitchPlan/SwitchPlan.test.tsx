import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { showToast } from '@/components';
import { TEL_RETENTION } from '@/config';
import { copyToClipboard } from '@/services/device';
import { setConfirmed } from '@/services/firestore';
import { SwitchPlan } from './SwitchPlan';

let mockPlan: string;
const mockNavigation = { isFocused: () => true, canGoBack: () => true, goBack: jest.fn() };

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
}));
jest.mock('@/config', () => ({ ...jest.requireActual('@/config'), IS_WEB: true }));
jest.mock('@/services/device', () => ({
  copyToClipboard: jest.fn(),
  canOpenLink: async () => true,
  openLink: jest.fn(),
}));
jest.mock('@/components', () => ({
  ...jest.requireActual('@/components'),
  showToast: jest.fn(),
}));
jest.mock('@/session', () => ({
  useUserContext: () => ({ companyId: 7 }),
  useCompanyContext: () => ({ company: { membershipType: mockPlan, tradeId: 70 } }),
}));
jest.mock('@/services/firestore', () => ({
  ...jest.requireActual('@/services/firestore'),
  setConfirmed: jest.fn(),
}));

beforeEach(() => {
  mockPlan = 'ORVLLite';
});

test("the answer to one plan's request leaves the sheet of another open", async () => {
  const answers: (() => void)[] = [];
  jest
    .mocked(setConfirmed)
    .mockImplementation(() => new Promise(done => answers.push(() => done(true))));
  await render(<SwitchPlan />);
  const request = async (plan: string) => {
    await fireEvent.press(screen.getByText(`Learn more about ${plan}`));
    await fireEvent.press(screen.getByText('Request switch'));
  };

  await request('Standard');
  await fireEvent.press(screen.getByLabelText('close'));
  await request('Pro');
  await act(async () => answers[0]!());
  expect(mockNavigation.goBack).not.toHaveBeenCalled();
  await act(async () => answers[1]!());
  expect(mockNavigation.goBack).toHaveBeenCalledTimes(1);
});

test('a computer, which may be unable to call, gets the number itself, copied or not', async () => {
  await render(<SwitchPlan />);
  await fireEvent.press(screen.getByText('Learn more about Approved'));
  const call = () => fireEvent.press(screen.getByText('Call to request switch'));
  await call();
  expect(copyToClipboard).toHaveBeenCalledWith(TEL_RETENTION);
  const text2 = 'Phone number copied to clipboard';
  expect(showToast).toHaveBeenLastCalledWith({ type: 'info', text1: TEL_RETENTION, text2 });

  jest.mocked(copyToClipboard).mockRejectedValueOnce(new Error('Not allowed'));
  await call();
  expect(showToast).toHaveBeenLastCalledWith({ type: 'info', text1: TEL_RETENTION });
});

test.each(['ORVLStandard', 'Pro'])('the sheet of a switch goes once the plan is %s', async plan => {
  const dimmed = { opacity: 0.15 };
  const { rerender } = await render(<SwitchPlan />);
  await fireEvent.press(screen.getByText('Learn more about Standard'));
  expect(screen.getByTestId('switch-plan')).toHaveStyle(dimmed);
  mockPlan = plan;
  await rerender(<SwitchPlan />);
  expect(screen.queryByLabelText('close')).toBeNull();
  expect(screen.getByTestId('switch-plan')).not.toHaveStyle(dimmed);
});
