/*
 * Checks the seam of the split name: " 2026.pdf" has nine characters, so the tenth from the end is
 * the emoji or the accented letter.
 */
import { render, screen } from '@testing-library/react-native';
import { FileName } from './FileName.web';

test.each([
  ['an emoji', 'Certificate🏠 2026.pdf', '🏠 2026.pdf'],
  ['an accent of macOS', 'Certificate\u0301 2026.pdf', '\u00e9 2026.pdf'],
])('a long name gives way before its end, without cutting %s off', async (_, name, end) => {
  await render(<FileName name={name} />);
  expect(screen.getAllByText(/./u).at(-1)).toHaveTextContent(end);
});
