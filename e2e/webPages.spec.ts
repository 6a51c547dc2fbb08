import { expect, Member, signIn, test } from './member';
import { catchLinks, followLink, goBack, openedFully } from './screen';

test('the links of a web page stay inside, go to the phone or go nowhere', async ({ page }) => {
  await signIn(page, await Member.create({ vettingCode: 3 }));
  await page.getByText('Log in to continue').click();
  const webPage = page.getByTestId('webscreen-webview').contentFrame();
  const heading = webPage.getByRole('heading', { level: 1 });
  await expect(heading).toHaveText('Applicant area');
  await openedFully(page);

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

test('a foreign page in the frame has no say in the app', async ({ page }) => {
  const member = await Member.create();
  await signIn(page, member);
  await followLink(member, 'bwktraderapp://offers');
  const webPage = page.getByTestId('webscreen-webview').contentFrame();
  await expect(webPage.getByRole('heading', { level: 1 })).toHaveText('Offers & discounts');

  const handedOver = await catchLinks(page);
  await page.route('https://foreign.example/', route =>
    route.fulfill({
      contentType: 'text/html',
      body: `<script>
        const ask = url => parent.postMessage({ source: 'bwk-page', type: 'navigate', url }, '*');
        ask('https://elsewhere.example/');
        ask('last');
      </script>`,
    }),
  );
  const lastRequest = page.evaluate(
    () =>
      new Promise<void>(resolve =>
        window.addEventListener('message', ({ data }) => data.url === 'last' && resolve()),
      ),
  );
  await webPage.locator('body').evaluate(() => window.location.assign('https://foreign.example/'));
  await lastRequest;
  expect(handedOver).toEqual([]);
});
