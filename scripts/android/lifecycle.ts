// What happens to the exported Android app on a phone: it is left, the network changes, the keyboard
// opens, its process ends.
import assert from 'node:assert/strict';
import { accepted, addLead, leadPath } from '../../e2e/leads';
import { controlDesk, denyNextWrite, failNext, Member } from '../../e2e/member';
import { startLocalServices } from '../../local/main';
import { SOMETHING_WENT_WRONG } from '../../src/config/constants';
import { stop } from '../ports';
import { emptyStorage, findBundle, Phone } from './phone';

const bundle = findBundle();

await startLocalServices().catch(stop);
await controlDesk('PUT', '/remote-config', { enable_decline_undo_toast: 'true' });
const member = await Member.create();
await addLead(member, 'A');
await addLead(member, 'B', accepted());
const stored = async () => (await member.read(leadPath(member, 'A'))) ?? {};

const storage = emptyStorage();
const phone = new Phone(storage);
phone.start(bundle);
await phone.logIn(member.email);

// A decline that can still be undone goes out when the app is left, where no timer runs.
await phone.waitForText('Job A');
phone.openLink('bwktraderapp://jobs/A');
await phone.waitFor('the visit to be stored', async () => (await stored()).viewed);
await phone.tap('Not for me');
await phone.waitForText('Undo');
assert.equal((await stored()).status, 'OFFERED');
phone.pause();
await phone.waitFor('the decline', async () => (await stored()).status === 'DECLINED');
phone.resume();
await phone.waitFor('the toast to go', () => !phone.texts().includes('Undo'));

// A moment offline leaves a half-written text alone, and its failed save is seen above the keyboard.
phone.openLink('bwktraderapp://jobs/B');
await phone.type('Your notes', 'Bring a 15 mm valve');
phone.network(false);
await phone.waitForText("You're offline");
phone.network(true);
await phone.waitFor('the network', () => !phone.texts().includes("You're offline"));
await phone.waitForText('Bring a 15 mm valve');

phone.keyboard(300);
await denyNextWrite(leadPath(member, 'B'));
await phone.tap('Save');
await phone.waitForText(SOMETHING_WENT_WRONG);
assert.ok(phone.spaceBelow(SOMETHING_WENT_WRONG) >= 300, 'The keyboard covers a failure.');
phone.keyboard(0);

const unexpected = phone.problems.splice(0).filter(text => !text.includes('permission-denied'));
assert.deepEqual(unexpected, []);

// A log-out holds, although the app is closed before the servers have answered.
await failNext({ service: 'firestore', path: `users/${member.uid}`, delayMs: 10_000, times: 9 });
phone.openLink('bwktraderapp://more');
await phone.tap('Yes, ignore changes');
await phone.tap('Log out');
await phone.confirmAlert();
await phone.settle();
phone.stop();
assert.ok(storage.secrets.size > 0, 'The log-out ended too early to be cut short.');

const restarted = new Phone(storage);
restarted.start(bundle);
await restarted.waitForText('For tradespeople');
await restarted.waitFor('the tokens to go', () => storage.secrets.size === 0);

process.exit(0);
