import fs from 'node:fs';
import type { AddressInfo } from 'node:net';
import os from 'node:os';
import path from 'node:path';
import { serveFolder } from './staticServer';

test('an address that cannot be read is refused, and the next one is served', async () => {
  const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'bundle-'));
  fs.writeFileSync(path.join(folder, 'index.html'), 'the app');
  const server = await serveFolder(folder, 0);
  const { port } = server.address() as AddressInfo;
  const ask = async (address: string) => {
    const response = await fetch(`http://127.0.0.1:${port}${address}`);
    return response.ok ? response.text() : response.status;
  };

  expect([await ask('/%E0%A4%A'), await ask('//'), await ask('/jobs/7')]).toEqual([
    400,
    400,
    'the app',
  ]);
  server.close();
  fs.rmSync(folder, { recursive: true });
});
