// Files of packages that browsers load as they are. Expo serves `public/` and copies it into exports.
import fs from 'node:fs';

export function copyPublicFiles() {
  fs.mkdirSync('public/pdf', { recursive: true });
  for (const file of ['pdf.min.mjs', 'pdf.worker.min.mjs']) {
    // The legacy build: the other one needs newer browsers than most members have.
    fs.copyFileSync(`node_modules/pdfjs-dist/legacy/build/${file}`, `public/pdf/${file}`);
  }
}
