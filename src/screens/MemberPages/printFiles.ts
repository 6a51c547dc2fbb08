import { files } from '@/services/files';

const PRINT_FILES = [
  'BWK%20Approved%20member%20-%20Print.jpg',
  'BWK%20Approved%20member%20-%20Print.tif',
  'BWK%20Approved%20member%20-%20Print.eps',
  'BWK%20Approved%20member%20-%20Print%20(Small).eps',
];

async function saveToFile(url: string, name: string) {
  const copy = await files.download({ url, name });
  await files.share(copy).finally(() => files.remove(copy));
}

/** An iPhone's web view can't save a print file, so it goes to the share sheet instead. */
export function loadUnlessPrintFile({ url }: { url: string }) {
  // Not the address's own last segment: its query may hold the member's token.
  const name = PRINT_FILES.find(file => url.includes(`/${file}`));
  if (name) saveToFile(url, name).catch(() => {});
  return !name;
}
