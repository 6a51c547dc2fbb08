// What counts on a phone between a stored session and the first job rows, from the Android bundle.
import { addLead } from '../../e2e/leads';
import { Member } from '../../e2e/member';
import { emptyStorage, Phone } from '../android/phone';
import { median } from './measure';

/** So long that the processor's share hardly counts beside it. */
const LATENCY = 1000;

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
  const slow = await start(LATENCY);
  const slower = await start(2 * LATENCY);
  return {
    // Each request in the line adds the extra latency once.
    requestsInLine: Math.round((slower.time - slow.time) / LATENCY),
    modulesRun: median(quick.map(({ modulesRun }) => modulesRun)),
  };
}
