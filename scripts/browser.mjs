import fs from 'node:fs';
import path from 'node:path';
import { chromium } from '@playwright/test';

const usual = ['/usr/bin/chromium', '/usr/bin/chromium-browser', '/usr/bin/google-chrome'];

/** The packed browser looks for its fonts in /tmp, and crashes on a page when it finds none. */
function listFonts(folder) {
  const file = path.join(folder, 'fonts.conf');
  if (!fs.existsSync(file)) {
    const places = `<dir>${folder}/fonts</dir><cachedir>${folder}/fonts-cache</cachedir>`;
    fs.writeFileSync(file, `<?xml version="1.0"?><fontconfig>${places}</fontconfig>`);
  }
  return file;
}

/**
 * Where a browser is and how to start it: an installed Chromium if there is one, else the one that
 * is packed inside an npm package, unpacked with the libraries that it needs.
 */
export async function findBrowser() {
  const installed = [process.env.CHROMIUM, ...usual].find(file => file && fs.existsSync(file));
  if (installed && !process.env.PACKED_BROWSER) {
    return { executablePath: installed, args: ['--no-sandbox'] };
  }

  const folder = path.resolve('node_modules/.cache/chromium');
  fs.mkdirSync(folder, { recursive: true });
  const before = { ...process.env };
  // These make the package unpack its libraries too, and into our folder.
  Object.assign(process.env, { TMPDIR: folder, AWS_EXECUTION_ENV: 'AWS_Lambda_nodejs20.x' });
  const { default: packed } = await import('@sparticuz/chromium');
  const executablePath = await packed.executablePath();
  const env = {
    ...process.env,
    TMPDIR: before.TMPDIR ?? '/tmp',
    FONTCONFIG_FILE: listFonts(folder),
  };
  for (const name of ['TMPDIR', 'AWS_EXECUTION_ENV', 'LD_LIBRARY_PATH']) {
    if (before[name] === undefined) delete process.env[name];
    else process.env[name] = before[name];
  }
  return { executablePath, env, args: ['--no-sandbox'] };
}

export async function launchBrowser(options = {}) {
  return chromium.launch({ ...(await findBrowser()), ...options });
}
