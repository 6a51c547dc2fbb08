import { expect, Member, signIn, test } from './member';
import { catchLinks, goBack } from './screen';

test('the links of a web page stay inside, go to the phone or go nowhere', async ({ page }) => {
  await signIn(page, await Member.create({ vettingCode: 3 }));
  await page.getByText('Log in to continue').click();
  const webPage = page.getByTestId('webscreen-webview').contentFrame();
  const heading = webPage.getByRole('heading', { level: 1 });
  await expect(heading).toHaveText('Applicant area');

  const handedOver = await catchLinks(page);

  await webPage.getByRole('link', { name: 'Ask the vetting team' }).click();
  await expect.poll(() => handedOver).toEqual(['mailto:vetting@brindlewick.example']);

  await webPage.getByRole('link', { name: 'Public liability insurance' }).click();
  await expect(heading).toHaveText('Public liability insurance');

  const link = webPage.getByRole('link', { name: 'Call the vetting team' });
  for (const url of ['file:///etc/hosts', 'https://heat-maps.example/', 'tel:02079460190']) {
    await link.evaluate((element, href) => element.setAttribute('href', href), url);
    await link.click();
  }
  await expect.poll(() => handedOver.slice(1)).toEqual(['tel:02079460190']);
  await expect(heading).toHaveText('Public liability insurance');

  // The header's arrow leaves the screen, however deep in the pages the member is.
  await goBack(page);
  await expect(page.getByText('Log in to continue')).toBeVisible();
});
