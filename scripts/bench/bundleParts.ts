// What fills a bundle: npx tsx scripts/bench/bundleParts.ts BUNDLE.js.map
import fs from 'node:fs';

const { sources, sourcesContent } = JSON.parse(fs.readFileSync(process.argv[2]!, 'utf8')) as {
  sources: string[];
  sourcesContent: (string | null)[];
};
const sizes = new Map<string, number>();
sources.forEach((source, i) => {
  const name =
    /node_modules\/((?:@[^/]+\/)?[^/]+)(?!.*node_modules)/.exec(source)?.[1] ??
    source.split('/').slice(0, 4).join('/');
  // Sizes are characters of source before bundling; a source without content adds 0.
  sizes.set(name, (sizes.get(name) ?? 0) + (sourcesContent[i]?.length ?? 0));
});
for (const [name, size] of [...sizes].sort((a, b) => b[1] - a[1]).slice(0, 30)) {
  console.log(`${(size / 1000).toFixed(0).padStart(8)} kB of source  ${name}`);
}
