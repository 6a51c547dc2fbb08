// The description editor's page carries its library as text. Run this after updating squire-rte.
import fs from 'node:fs';

const read = file => fs.readFileSync(new URL(file, import.meta.resolve('squire-rte')), 'utf8');

const library = {
  license: read('../LICENSE'),
  source: read('squire.js').replace(/\n\/\/# sourceMappingURL.*\n?/, ''),
};
fs.writeFileSync(
  'src/screens/Profile/Description/TextFormatter/editorLibrary.json',
  `${JSON.stringify(library, null, 2)}\n`,
);
