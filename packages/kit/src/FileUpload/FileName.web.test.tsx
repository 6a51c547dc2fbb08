import { render, screen } from '@testing-library/react-native';
import { FileName } from './FileName.web';

test('a long name gives way before its end, and no emoji is cut in two', async () => {
  await render(<FileName name="Certificate🏠 2026.pdf" />);
  expect(screen.getAllByText(/./u).map(({ props }) => props.children)).toEqual([
    'Certificate',
    '🏠 2026.pdf',
  ]);
});
