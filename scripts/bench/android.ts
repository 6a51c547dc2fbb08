// What counts on a phone between a stored session and the first job rows, from the Android bundle.
import { addLead } from '../../e2e/leads';
import { Member } from '../../e2e/member';
import { emptyStorage, Phone, type PhoneStorage } from '../android/phone';
import { median } from './measure';

/** So long that the processor's share hardly counts beside it. */
const LATENCY = 1000;

/** As after an hour: Firebase has to renew the token of the user whom it has kept. */
function expireFirebaseToken({ secrets }: PhoneStorage) {
  const [key, text] = [...secrets].find(([name]) => name.startsWith('firebaseauthUser'))!;
  const user = JSON.parse(text);
  user.stsTokenManager.expirationTime = 0;
  secrets.set(key, JSON.stringify(user));
}

export async function startOnAndroid(bundle: string) {
  const member = await Member.create();
  await addLead(member, 'A');
  const storage = emptyStorage();

  async function start(latency: number, isSignedIn = true) {
    // Every start opens on Jobs.
    storage.keyValues.set('shouldShowInsightsAsInitialTab', 'false');
    const phone = new Phone(storage, latency);
    const started = performance.now();
    phone.start(bundle);
    if (!isSignedIn) await phone.logIn(member.email);
    await phone.waitForText('Job A');
    const result = { time: performance.now() - started, modulesRun: phone.modulesRun };
    await phone.settle();
    phone.stop();
    return result;
  }

  await start(0, false);
  const quick = [await start(0), await start(0), await start(0)];

  /** Each request in the line adds the extra latency once. */
  async function countRequestsInLine(prepare = () => {}) {
    prepare();
    const slow = await start(LATENCY);
    prepare();
    const slower = await start(2 * LATENCY);
    return Math.round((slower.time - slow.time) / LATENCY);
  }

  return {
    requestsInLine: await countRequestsInLine(),
    requestsAfterAnHour: await countRequestsInLine(() => expireFirebaseToken(storage)),
    modulesRun: median(quick.map(({ modulesRun }) => modulesRun)),
  };
}
