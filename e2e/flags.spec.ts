/*
 * Checks that feature flags from the remote config, and a member's own choices on top of them,
 * decide what the More tab offers, and tries two of the demo pages. Each test signs in a fresh
 * member, with the config set beforehand where it needs one. The choices are made on the screen
 * and then looked for again after a reload or on the way back.
 */
import { expect, Member, setRemoteConfig, signIn, test } from './member';
import { goBack } from './screen';

test('a member joins a lab and finds it on after a restart', async ({ page }) => {
  const lab = { visible: true, friendlyName: 'Quick replies', description: 'Try it' };
  // The value of the second lab is JSON that breaks off. The app must pass over it and still show
  // the first, hence the one switch that `openLabs` expects.
  await setRemoteConfig(page, {
    enable_labs: 'true',
    labs_test1: JSON.stringify({ ...lab, optInStatus: false }),
    labs_test2: '{"visible":',
  });
  const openLabs = async () => {
    await page.getByText('More', { exact: true }).click();
    await page.getByText('Brindlewick Labs').click();
    await expect(page.getByRole('switch')).toHaveCount(1);
  };

  await signIn(page, await Member.create());
  await openLabs();
  const replies = page.getByRole('switch', { name: 'Quick replies' });
  await expect(replies).not.toBeChecked();
  await replies.click();
  await expect(replies).toBeChecked();

  // The config still has `optInStatus` false, so the switch can only be on because the member's
  // choice was kept.
  await page.reload();
  await openLabs();
  await expect(replies).toBeChecked();
});

test('a test user switches a flag on for this device', async ({ page }) => {
  const member = await Member.create();
  // `enable_labs` is not set here, so the labs stay hidden until the override turns them on.
  await setRemoteConfig(page, { test_users: member.uid });
  await signIn(page, member);
  await page.getByText('More', { exact: true }).click();
  await expect(page.getByText('Brindlewick Labs')).toHaveCount(0);

  await page.getByText('Override Feature Flags').click();
  await page.getByRole('button', { name: 'enable_labs: Default' }).click();
  await page.getByRole('radio', { name: 'Enabled' }).click();
  await expect(page.getByRole('button', { name: 'enable_labs: Enabled' })).toBeVisible();

  await goBack(page);
  await expect(page.getByText('Brindlewick Labs')).toBeVisible();
});

test('a developer uploads a picture and tries the menu on the demo pages', async ({ page }) => {
  const member = await Member.create();
  await signIn(page, member);
  await page.getByText('More', { exact: true }).click();
  await page.getByText('Demo', { exact: true }).click();
  await page.getByText('Cloud Storage Demo').click();

  const opened = page.waitForEvent('filechooser');
  await page.getByText('Choose Image').click();
  await (await opened).setFiles('assets/icon.png');
  // Waits from before the click, so that the answer to the upload isn't missed.
  const stored = page.waitForResponse(
    response => response.request().method() === 'POST' && response.url().includes('/v0/b/'),
  );
  await page.getByRole('button', { name: 'Upload', exact: true }).click();
  await expect(page.getByText('Progress: state: success, percentage: 100%')).toBeVisible();
  expect(await (await stored).json()).toMatchObject({
    name: expect.stringMatching(`^${member.companyId}/[0-9a-f-]{36}$`),
    metadata: { userId: member.uid, companyId: String(member.companyId) },
  });

  await goBack(page);
  await page.getByText('Popup Menu Demo - VAT: 0%').click();
  const rate = page.getByRole('radio', { name: '20%' });
  // A ratio of 1 asks for the whole option to be within the window, so the menu must not be cut
  // off at an edge.
  await expect(rate).toBeInViewport({ ratio: 1 });
  await rate.click();
  await expect(page.getByText('Popup Menu Demo - VAT: 20%')).toBeVisible();
});
