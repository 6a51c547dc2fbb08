// The exported app in both editions with the local services behind it: what the journeys run against.
import { startLocalServices } from '../local/main';
import { APP_PORT, needPorts, stop, WEB_EDITION_PORT } from './ports';
import { serveFolder } from './staticServer';

await needPorts([APP_PORT, WEB_EDITION_PORT]);
await startLocalServices().catch(stop);
await serveFolder('dist/android-in-browser', APP_PORT);
await serveFolder('dist/web', WEB_EDITION_PORT);
console.log(`Ready on ${APP_PORT} and ${WEB_EDITION_PORT}`);
