// Starts the exported Android app and waits for its first screen.
import fs from 'node:fs';
import path from 'node:path';
import { emptyStorage, Phone } from './phone';

const folder = 'dist/android-script/_expo/static/js/android';
const bundle = path.join(folder, fs.readdirSync(folder).find(file => file.endsWith('.js'))!);

const phone = new Phone(emptyStorage());
phone.start(bundle);
await phone.waitForText('Brindlewick');
console.log(phone.texts().join('\n'));

if (phone.problems.length > 0) {
  console.error(phone.problems.join('\n\n'));
  process.exit(1);
}
process.exit(0);
