import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { showToast } from '@/components';
import { TEL_RETENTION } from '@/config';
import { copyToClipboard } from '@/services/device';
import { setConfirmed } from '@/services/firestore';
import { SwitchPlan } from './SwitchPlan';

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
  useCompanyContext: () => ({ company: { membershipType: 'ORVLLite', tradeId: 70 } }),
}));
jest.mock('@/services/firestore', () => ({
  ...jest.requireActual('@/services/firestore'),
  setConfirmed: jest.fn(),
}));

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

test('a computer, which may be unable to call, gets the number itself', async () => {
  await render(<SwitchPlan />);
  await fireEvent.press(screen.getByText('Learn more about Approved'));
  await fireEvent.press(screen.getByText('Call to request switch'));
  expect(copyToClipboard).toHaveBeenCalledWith(TEL_RETENTION);
  expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ text1: TEL_RETENTION }));
});
