import {
  bytesToSize,
  createFileValidator,
  hasUriGuard,
  isCorrectSizeGuard,
  isSupportedTypeGuard,
  normaliseDocument,
} from '.';

jest.mock('./localFile', () => require('./testing/localFile'));

test.each([
  [0, 1, 0, '0Bytes'],
  [100, 1, 0, '0.1KB'],
  [100, 0, 0, '0KB'],
  [1023, 1, 0, '1.0KB'],
  [1536, 1, 0, '2KB'],
  [1536, 0, 1, '1.5KB'],
  [1048575, 1, 0, '1024KB'],
  [1048576, 1, 0, '1.0MB'],
  [10485760, 0, 0, '10MB'],
  [3 * 1024 ** 3, 0, 0, '3GB'],
])('%i bytes with %i and %i decimals read %s', (bytes, decimals, kilobyteDecimals, text) => {
  expect(bytesToSize(bytes, decimals, kilobyteDecimals)).toBe(text);
});

const validate = createFileValidator([
  hasUriGuard(),
  isSupportedTypeGuard(['pdf', 'jpg']),
  isCorrectSizeGuard(1000),
]);

const document = { name: 'Certificate.PDF', uri: 'file:///cache/1000/1.pdf' };
const photo = { uri: 'file:///cache/1/photo.jpg', width: 4, height: 3 };

test.each([
  ['as large as allowed', document, undefined],
  ['a photo without a name', photo, undefined],
  ['a photo without any name', { ...photo, uri: 'content://1/photo' }, 'File type not supported'],
  ['of another type', { ...document, name: 'plan.heic' }, 'File type not supported'],
  [
    'larger than the picker says',
    { ...document, size: 5, uri: 'file:///cache/1001/1.pdf' },
    'File size too large',
  ],
  ['empty', { ...document, uri: 'file:///cache/0/1.pdf' }, 'Unable to upload document'],
  ['nowhere', { name: 'a.txt', uri: '' }, 'Unable to upload document'],
])('a file that is %s', async (_, asset, refusal) => {
  const normalised = await normaliseDocument(asset, '12/1');
  if (refusal) expect(() => validate(normalised)).toThrow(refusal);
  else validate(normalised);
});
