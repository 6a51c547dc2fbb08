/*
 * Drives the prompts that meet a member after signing in: banners, feature announcements and an
 * invitation to try new features. Each test sets the remote flags before it signs in, because they
 * decide which prompts appear. It then acts on the page and checks what outlives the tap: events
 * that were received, marks in local storage and records in the database.
 */
import { expect, Member, setRemoteConfig, signIn, test } from './member';
import { expectTab, goBack, tab } from './screen';

const onboarded = {
  companyV2: { achievements: { onboarding: { completed: true, completionMessageSeen: true } } },
};

test('a member taps or closes one banner after another and sees none of them again that day', async ({
  page,
}) => {
  const member = await Member.create(onboarded);
  await setRemoteConfig(page, {
    remote_banner_label: '**Hello**',
    enable_banner_pli: 'true',
    enable_banner_no_photos: 'true',
    enable_banner_no_reviews: 'true',
  });
  await signIn(page, member);

  const announcement = page.getByText('Hello', { exact: true });
  const insurance = page.getByText('We still need your');
  const photos = page.getByText("You're missing");
  const reviews = page.getByText('Collect a review');
  // The label's asterisks are Markdown, so the text is looked up without them, and the bold
  // typeface proves that they became formatting.
  await expect(announcement).toHaveCSS('font-family', /bold/i);
  await page.getByRole('link', { name: 'Hello' }).click();
  await expect(insurance).toBeVisible();
  await expect(page.getByText('No jobs to show').first()).toBeVisible();
  await expect.poll(() => member.events()).toContain('remote_config_banner_clicked');

  await page.getByRole('link', { name: 'Update now' }).click();
  await expect(photos).toBeVisible();
  await expect.poll(() => member.events()).toContain('Insurance (PLI)');

  // Following a banner's link retires it as closing does, so neither of the first two may stand
  // beside the third.
  await expect(announcement.or(insurance)).toHaveCount(0);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  await expect(reviews).toBeVisible();

  // This banner keeps away from Jobs, so the next start has to be on Insights.
  await expect
    .poll(() => page.evaluate('localStorage.shouldShowInsightsAsInitialTab'))
    .toBe('true');
  // A reload drops what the page held in memory, so only what was stored can keep the three
  // finished banners away.
  await page.reload();
  await expect(reviews).toBeVisible();
  await expect(announcement.or(insurance).or(photos)).toHaveCount(0);
  await tab(page, 'Jobs').click();
  await expect(reviews).toHaveCount(0);
});

test('a new feature is announced once on a device, whoever signs in', async ({ page }) => {
  const member = await Member.create({ companyV2: { leadCounters: { unread: 7 } } });
  const flags = { enable_quotes_and_invoices_v2: 'true', enable_quotes_intro_modal: 'true' };
  await setRemoteConfig(page, flags);
  const badges: number[] = [];
  // The exposed function and the init script that calls it both have to be in place before the
  // app's own scripts run. Each count then lands in `badges` in the order it was set.
  await page.exposeFunction('setAppBadge', (count: number) => void badges.push(count));
  await page.addInitScript('navigator.setAppBadge = count => window.setAppBadge(count)');
  await signIn(page, member);

  await expect(page.getByText('New feature!')).toBeVisible();
  await expect.poll(() => badges).toEqual([7]);
  await page.getByText('Find out how').click();
  await expect(page.getByText('Quoting and invoicing').filter({ visible: true })).toBeVisible();
  // This mark belongs to the browser and not to the member, so it outlasts the log-out below and
  // still counts for the colleague, who signs in on the same page.
  expect(await page.evaluate('localStorage.quotesAndInvoicesFeatureNoticedViewed')).toBe('true');
  await expect.poll(() => member.events()).toContain('quote_intro_modal_goto_clicked');

  await page.getByRole('button', { name: 'Skip' }).click();
  await goBack(page);
  await page.getByText('More', { exact: true }).click();
  await page.getByText('Log out').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByText('Log in', { exact: true })).toBeVisible();

  const colleague = await Member.create(onboarded);
  await setRemoteConfig(page, { ...flags, enable_insights_modal: 'true' });
  await signIn(page, colleague);
  await expectTab(page, 'Jobs');
  await page.getByText('Explore Insights').click();
  await expectTab(page, 'Insights');
  // Checked last, once the colleague has moved on to Insights, so that the absence is not merely
  // that of a page still loading.
  await expect(page.getByText('New feature!')).toHaveCount(0);
});

test('a company signs up to test new features and is never asked again', async ({ page }) => {
  const member = await Member.create();
  await setRemoteConfig(page, { enable_labs_modal: 'true' });
  await signIn(page, member);

  const signUp = page.getByText('Sign up to test new features');
  await signUp.click();
  await expect(signUp).toBeHidden();
  const { companyId } = member;
  await expect
    .poll(() => member.read(`betaParticipation/${companyId}`))
    .toMatchObject({ companyId });
  await expect
    .poll(() => member.read(`companies/${companyId}`))
    .toMatchObject({ details: { hasBeenPromptedForBeta: true } });
});
