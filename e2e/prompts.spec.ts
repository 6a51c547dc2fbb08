import { expect, Member, setRemoteConfig, signIn, test } from './member';

test('a member closes one banner, follows the next and sees neither again that day', async ({
  page,
}) => {
  const member = await Member.create({
    companyV2: { achievements: { onboarding: { completed: true, completionMessageSeen: true } } },
  });
  await setRemoteConfig(page, {
    remote_banner_label: '**Hello**',
    enable_banner_pli: 'true',
    enable_banner_no_photos: 'true',
  });
  await signIn(page, member);

  const announcement = page.getByText('Hello', { exact: true });
  const insurance = page.getByText('We still need your');
  const photos = page.getByText("You're missing");
  await expect(announcement).toBeVisible();
  await page.getByRole('button', { name: 'Dismiss' }).click();
  await expect(insurance).toBeVisible();
  await page.getByRole('link', { name: 'Update now' }).click();
  await expect(photos).toBeVisible();
  await expect.poll(() => member.events()).toContain('Insurance (PLI)');

  await page.reload();
  await expect(photos).toBeVisible();
  await expect(announcement.or(insurance)).toHaveCount(0);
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
