/*
 * Runs files through the upload guards in order and checks which one refuses first.
 */
import { PLI_FILE_GUARDS } from './pliDocuments';

// 10485760 bytes is 10 * 1024 * 1024, the largest size allowed; one byte more is refused. An empty
// type passes.
test.each([
  ['IMAGE/PNG', 10485760, undefined],
  ['jpg', 1, undefined],
  ['', 1, undefined],
  ['application/vnd.openxmlformats-officedocument.wordprocessingml.document', 1, undefined],
  ['image/heic', 1, 'unsupported'],
  ['application/pdf', 10485761, 'file-size'],
  ['application/pdf', 0, 'other'],
])('a file of the type "%s" and %d bytes is refused for: %s', (fileType, fileSizeBytes, reason) => {
  const file = {
    fileType,
    fileSizeBytes,
    fileName: '',
    uri: 'u',
    reference: 'r',
    isRetryable: false,
  };
  expect(PLI_FILE_GUARDS.find(({ check }) => !check(file))?.failedReason).toBe(reason);
});
