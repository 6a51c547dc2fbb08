// Draws the app's pictures and its notification sound: node scripts/assets/make.mjs
import fs from 'node:fs';
import { launchBrowser } from '../browser.mjs';

const folder = new URL('.', import.meta.url);
const out = new URL('../../assets/', import.meta.url);
const browser = await launchBrowser();
const page = await browser.newPage();

/**
 * The drawing is read from beside this script, while the picture's path starts at assets/, which
 * is why one of them climbs out with "../". CSS scales the SVG to the viewport's width, and the
 * height equals the width unless given. Omitting the background keeps transparent areas
 * transparent.
 */
async function draw(svg, png, width, height = width) {
  const source = fs.readFileSync(new URL(svg, folder), 'utf8');
  await page.setViewportSize({ width, height });
  await page.setContent(`<style>*{margin:0}svg{display:block;width:${width}px}</style>${source}`);
  await page.screenshot({ path: new URL(png, out).pathname, omitBackground: true });
}

await draw('icon.svg', 'icon.png', 1024);
await draw('notification.svg', 'notification.png', 96);
await draw('noStats.svg', '../src/assets/images/dashboard/no-stats.png', 1308, 1162);
await browser.close();

// Two soft rising notes, 16-bit mono.
const rate = 22050;
const notes = [
  { at: 0, hertz: 659.25 },
  { at: 0.16, hertz: 987.77 },
];
/**
 * 0.9 s makes 19,845 samples. Each note rises over 10 ms, which avoids a click, then decays. A
 * note stays below 0.35 × 1.25 = 0.44, so the two overlapping stay under 1 and fit 16 bits.
 */
const samples = Array.from({ length: Math.round(rate * 0.9) }, (_, i) => {
  const t = i / rate;
  return notes.reduce((sum, { at, hertz }) => {
    const since = t - at;
    if (since < 0) return sum;
    const fade = Math.min(1, since / 0.01) * Math.exp(-since * 6);
    return (
      sum +
      0.35 *
        fade *
        (Math.sin(2 * Math.PI * hertz * since) + 0.25 * Math.sin(4 * Math.PI * hertz * since))
    );
  }, 0);
});
const wav = Buffer.alloc(44 + samples.length * 2);
wav.write('RIFF', 0);
// The RIFF size leaves out the eight bytes up to its own end: 36 + 39,690 = 39,726, in a file of
// 39,734.
wav.writeUInt32LE(36 + samples.length * 2, 4);
wav.write('WAVEfmt ', 8);
wav.writeUInt32LE(16, 16);
wav.writeUInt16LE(1, 20);
wav.writeUInt16LE(1, 22);
wav.writeUInt32LE(rate, 24);
wav.writeUInt32LE(rate * 2, 28);
wav.writeUInt16LE(2, 32);
wav.writeUInt16LE(16, 34);
wav.write('data', 36);
wav.writeUInt32LE(samples.length * 2, 40);
samples.forEach((sample, i) => {
  wav.writeInt16LE(Math.round(sample * 32767), 44 + i * 2);
});
fs.writeFileSync(new URL('jingle.wav', out), wav);
