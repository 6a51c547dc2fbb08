// Draws the icon font from the pictures of `icons/` and lists its glyphs: `node scripts/buildIconFont.mjs`
import { execFileSync } from 'node:child_process';
import { copyFileSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

/**
 * The start of Unicode's Private Use Area, so no icon takes the place of a real character.
 */
const FIRST_CODE_POINT = 0xe000;
/**
 * Resolved from the script's own place, so the working directory doesn't matter.
 */
const kit = fileURLToPath(new URL('..', import.meta.url));
const work = mkdtempSync(join(tmpdir(), 'icons-'));
/**
 * Runs in the work folder, so bare file names resolve there. A failing tool throws, which stops
 * the script before the glyph list is written.
 */
const run = (tool, ...args) =>
  execFileSync('npx', ['--yes', tool, ...args], { cwd: work, stdio: 'inherit' });

const names = readdirSync(join(kit, 'icons'))
  .filter(file => file.endsWith('.svg'))
  .map(file => file.slice(0, -'.svg'.length))
  .sort();
/**
 * Numbered in sorted order: the third name gets `e002`. A new icon shifts those after it, so the
 * font and the glyph list must be replaced together.
 */
const codePoints = names.map((_, index) => (FIRST_CODE_POINT + index).toString(16));
/**
 * The font tool reads the code point from the `uE002-` prefix of the file name.
 */
const pictures = names.map((name, index) => `u${codePoints[index].toUpperCase()}-${name}.svg`);
names.forEach((name, index) => {
  copyFileSync(join(kit, 'icons', `${name}.svg`), join(work, pictures[index]));
});

run(
  'svgicons2svgfont@15.0.1',
  ...['--fontName', 'Icons', '--height', '1024', '--normalize', '-o', 'icons.svg'],
  ...pictures,
);
// A fixed timestamp keeps the build time out of the font file.
run('svg2ttf@6.1.0', '--ts', '0', 'icons.svg', join(kit, 'src/assets/icons-app.ttf'));
rmSync(work, { recursive: true });

// Names with a hyphen are quoted, as they aren't valid bare keys.
writeFileSync(
  join(kit, 'src/Icon/glyphs.ts'),
  `// Written by scripts/buildIconFont.mjs
export const glyphs = {
${names.map((name, index) => `  ${name.includes('-') ? `'${name}'` : name}: 0x${codePoints[index]},`).join('\n')}
} as const;

export type IconName = keyof typeof glyphs;
`,
);
