import { createTestIds, stripTokens, tokeniseText } from '.';

test('marked words become bold tokens with their places in the text', () => {
  expect(tokeniseText('x **a** y')).toEqual({
    type: 'container',
    start: 0,
    end: 9,
    children: [
      { type: 'text', start: 0, end: 2, value: 'x ' },
      {
        type: 'bold',
        start: 2,
        end: 7,
        children: [{ type: 'text', start: 0, end: 1, value: 'a' }],
      },
      { type: 'text', start: 7, end: 9, value: ' y' },
    ],
  });
  expect(tokeniseText('')).toEqual({ type: 'container', start: 0, end: 0, children: [] });
});

test.each([
  ['**a**__b__', 'ab'],
  ['***a***', '*a*'],
  ['**__a__**', '**a**'],
  ['** a\nb **', ' a\nb '],
  ['**a_b**', '**a_b**'],
  ['__a**', '__a**'],
  ['****', '****'],
])('%j without its markers is %j', (text, plain) => {
  expect(stripTokens(text)).toBe(plain);
});

test('test ids join the root and the part', () => {
  expect(createTestIds('channel-header', { LAST_SEEN: 'last-seen' })).toEqual({
    ROOT: 'channel-header',
    LAST_SEEN: 'channel-header-last-seen',
  });
});
