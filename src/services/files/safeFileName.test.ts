import { safeFileName } from './safeFileName';

test.each([
  ['Garden wall.pdf', 'Garden wall.pdf'],
  ['Zoë’s 100% job.pdf', 'Zoë’s 100% job.pdf'],
  ['../../a\\b.pdf', '-..-a-b.pdf'],
  ['Hall / stairs\n2.pdf', 'Hall - stairs 2.pdf'],
  ['Patio [phase 1].pdf', 'Patio (phase 1).pdf'],
  [' .pdf', 'file.pdf'],
  ['..', 'file'],
  [`${'x'.repeat(300)}.pdf`, `${'x'.repeat(60)}.pdf`],
])('%s becomes %s', (name, safe) => {
  expect(safeFileName(name)).toBe(safe);
});
