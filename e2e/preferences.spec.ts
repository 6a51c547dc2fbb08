import type { Page } from '@playwright/test';
import { logged, openEntry, openFromMore, shown } from './account';
import { denyNextWrite, expect, Member, signIn, test } from './member';
import { button, goBack } from './screen';

const OFFICE = {
  active: true,
  labelName: 'Office',
  email: 'office@firm.example',
  preferenceType: 'COMPANY',
};
const JO = {
  active: false,
  labelName: 'Jo',
  email: 'jo@firm.example',
  preferenceType: 'PERSON',
  personId: 7,
  backOfficeId: 'unknown to the app',
};
const MOBILE = {
  active: false,
  labelName: 'Jo',
  mobileNumber: '07700900123',
  preferenceType: 'PERSON',
};
const RECIPIENTS = { emails: [OFFICE, JO], sms: [MOBILE], lastUpdateSource: 'CONTENT_API' };

const SAVED = 'Your changes have been saved';
const picker = (page: Page, channel: string) => page.getByLabel(`${channel} recipient`);

async function openJobNotifications(page: Page) {
  const member = await Member.create({ companyV2: { notificationPreferences: RECIPIENTS } });
  await openFromMore(page, member, 'Notification preferences');
  await page.getByRole('link', { name: 'Job notifications' }).press('Enter');
  return { member, path: `companies/${member.companyId}` };
}

async function pick(page: Page, channel: string, recipient: string) {
  await picker(page, channel).click();
  await page.getByRole('radio', { name: recipient }).press('Space');
}

/** The log-in writes the member's document too, and would take a refusal meant for another write. */
const waitForPushToken = (member: Member) =>
  expect
    .poll(() => member.read(`users/${member.uid}`))
    .toHaveProperty('pushNotifications.pushTokens');

test('a chosen recipient outlasts other news and a refused write, and is saved on leaving', async ({
  page,
}) => {
  const { member, path } = await openJobNotifications(page);
  await pick(page, 'Email', JO.email);
  await member.write(path, { leadCounters: { unread: 3 } });
  await expect(page.getByLabel('Jobs tab')).toContainText('3');

  await denyNextWrite(path);
  await button(page, 'Save').click();
  await expect(shown(page, 'Unable to save changes, please try again')).toBeVisible();
  await expect(picker(page, 'Email')).toContainText('Jo: jo@firm.example');

  await goBack(page);
  await button(page, 'Save changes').click();
  await expect(shown(page, SAVED)).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();
  expect((await member.read(path))?.notificationPreferences).toEqual({
    companyId: member.companyId,
    emails: [
      { ...OFFICE, active: false },
      { ...JO, active: true },
    ],
    sms: [MOBILE],
    lastUpdateSource: 'TRADE_APP',
    dateModified: expect.any(Date),
  });
  await logged(member, 'jobs_notifications_change_saved').toHaveLength(1);
});

test('SMS needs a recipient, and an unsaved choice outlasts new lists', async ({ page }) => {
  const { member, path } = await openJobNotifications(page);
  // The back office can tell several people.
  const emails = [OFFICE, { ...JO, active: true }];
  await member.write(path, { notificationPreferences: { ...RECIPIENTS, emails } });
  const sms = page.getByRole('switch', { name: 'SMS' });
  await expect(picker(page, 'SMS')).toBeDisabled();
  await sms.click();
  await expect(button(page, 'Save')).toBeDisabled();
  await goBack(page);
  await button(page, 'Save changes').click();
  await expect(shown(page, 'Unsaved changes')).toBeHidden();
  await expect(shown(page, 'who should receive them')).toHaveCount(2);

  await pick(page, 'SMS', MOBILE.mobileNumber);
  await expect(shown(page, SAVED)).toBeHidden();
  await button(page, 'Save').click();
  await expect(shown(page, SAVED)).toBeVisible();
  expect((await member.read(path))?.notificationPreferences).toMatchObject({
    emails,
    sms: [{ active: true }],
  });

  await pick(page, 'Email', JO.email);
  const anna = { ...JO, labelName: 'Anna', personId: 8 };
  await member.write(path, {
    notificationPreferences: { ...RECIPIENTS, emails: [anna, { ...JO, labelName: 'Joe' }, OFFICE] },
  });
  await expect(sms).not.toBeChecked();
  await expect(picker(page, 'Email')).toContainText('Joe:');
  await button(page, 'Save').click();
  await expect(button(page, 'Save')).toBeDisabled();
  expect((await member.read(path))?.notificationPreferences).toMatchObject({
    emails: [{ active: false }, { labelName: 'Joe', active: true }, { active: false }],
  });

  // With nobody to choose there is no list to open.
  await member.write(path, { notificationPreferences: { ...RECIPIENTS, emails: [] } });
  await expect(picker(page, 'Email')).toBeDisabled();
});

test('the push sound shows what is stored', async ({ page }) => {
  const member = await Member.create();
  const path = `users/${member.uid}`;
  const sound = (name: string) => page.getByRole('radio', { name });
  await openFromMore(page, member, 'Notification preferences');
  await page.getByRole('link', { name: 'Push notifications' }).click();
  await expect(sound('Brindlewick jingle')).toBeChecked();

  await waitForPushToken(member);
  await sound('Default').click();
  await expect
    .poll(async () => (await member.received()).map(request => request.path))
    .toContainEqual(expect.stringContaining('SetNotificationSound/0'));
  expect(await member.read(path)).toMatchObject({ pushNotifications: { sound: 'default' } });

  await goBack(page);
  await page.getByRole('link', { name: 'Push notifications' }).click();
  await expect(sound('Default')).toBeChecked();
  await denyNextWrite(path);
  await sound('Brindlewick jingle').click();
  await expect(shown(page, 'Sorry, something went wrong')).toBeVisible();
  await expect(sound('Default')).toBeChecked();
});

test('an opt-out survives a refused write and the closing of the screen', async ({ page }) => {
  const member = await Member.create();
  const path = `users/${member.uid}`;
  const all = { email: true, sms: true, phone: true, post: true };
  await member.write(path, {
    contactPreferences: { marketing: { fromBrindlewick: all, fromThirdParty: all } },
  });
  const toggle = (name: string) => page.getByRole('switch', { name });
  await page.route(
    '**/api/marketing-preferences',
    route => route.fulfill({ status: 400, headers: { 'Access-Control-Allow-Origin': '*' } }),
    { times: 1 },
  );
  await openFromMore(page, member, 'Marketing preferences');
  await waitForPushToken(member);
  // One damaged setting must not keep the member from the others.
  await member.write(path, { pushNotifications: { sound: null } });
  await button(page, 'Refresh page').click();
  await expect(toggle('Brindlewick: Email')).toBeChecked();

  await denyNextWrite(path);
  await toggle('Brindlewick: Email').click();
  await expect(shown(page, 'Unable to save Marketing Preferences.')).toBeVisible();
  await toggle('partners: Post').click();
  await goBack(page);
  await openEntry(page, 'Marketing preferences');
  await expect(toggle('partners: Post')).not.toBeChecked();
  await page.getByRole('link', { name: 'partners.' }).press('Enter');
  await expect(page.getByRole('heading', { name: 'Offers & discounts' })).toBeVisible();

  await expect
    .poll(async () => (await member.read(path))?.contactPreferences)
    .toEqual({
      marketing: {
        fromBrindlewick: { ...all, email: false },
        fromThirdParty: { ...all, post: false },
        lastFetchedAt: expect.any(Date),
      },
    });
});

test.describe('beside the drawer', () => {
  test.use({ edition: 'web', viewport: { width: 1280, height: 800 } });

  test('an opt-out survives a log-out right after it', async ({ page }) => {
    const member = await Member.create();
    const path = `users/${member.uid}`;
    const all = { email: true, sms: true, phone: true, post: true };
    await member.write(path, {
      contactPreferences: { marketing: { fromBrindlewick: all, fromThirdParty: all } },
    });
    await signIn(page, member);
    await page.getByText('Settings & Privacy').click();
    await page.getByText('Marketing preferences').click();
    await page.getByRole('switch', { name: 'Brindlewick: Email' }).click();
    await openEntry(page, 'Log out');

    await expect(button(page, 'Log in')).toBeVisible();
    expect(await member.read(path)).toMatchObject({
      contactPreferences: { marketing: { fromBrindlewick: { email: false } } },
    });
  });
});
