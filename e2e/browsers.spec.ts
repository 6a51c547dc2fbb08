// What browsers do to a page by themselves.
import { chooseBoilerRepair, openCampaigns } from './campaigns';
import { addLead } from './leads';
import { expect, Member, test } from './member';
import { editor, editorFrame, shown } from './profiles';
import { addDocument, chooseExpiry, pdf } from './proofs';
import { addQuote, quotePath, saveButton, signInForQuotes } from './quotes';
import { button, followLink, moveFingers } from './screen';
import { translate, translatePage } from './translator';

test.describe('in the web edition', () => {
  test.use({ edition: 'web' });

  test('a page that the browser translates goes on changing, but for the own words', async ({
    page,
  }) => {
    test.slow();
    // Set up before the first page opens. The list is filled while the test runs and is read only
    // at its end.
    const problems = await translatePage(page);
    const member = await openCampaigns(page);
    await member.write(`profile/${member.companyId}`, { profileDescription: '<p>We fit</p>' });
    await addLead(member, 'new');
    await chooseBoilerRepair(page);
    await expect(shown(page, 'Where do you want Heating engineer work?')).toBeVisible();

    // Figures that are younger than five minutes aren't asked for again.
    await page.evaluate("localStorage.removeItem('@BWK_TRADE_DASHBOARD_LAST_FETCHED_AT')");
    // Loads the app anew, now without the time of the last fetch, so the figures are asked for
    // with the new lead among them.
    await page.goto('/insights');
    const jobs = page.getByTestId('metric-card').last();
    await expect(jobs).toContainText('Up +100% in last 30 days');
    // Translating wraps the page's words in `font` elements. The app must still be able to replace
    // a text that it no longer finds as it left it.
    await page.getByRole('radio', { name: '7d' }).press('Space');
    await expect(jobs).toContainText('Up +100% in last week');

    await page.goto('/insurance');
    await expect(page.getByTestId('doc-status')).toContainText('No active policy');
    await addDocument(page, pdf('policy.pdf'), false);
    await page.getByPlaceholder('Insurer').fill('Severn Mutual');
    await chooseExpiry(page, 200);
    await button(page, 'Save').click();
    await expect(page.getByTestId('doc-status')).toContainText('Pending review');

    await page.goto('/profile/description');
    await expect(editor(page)).toHaveText('We fit');
    // The editor is a document of its own in a frame, so it is translated separately.
    await editorFrame(page).locator(':root').evaluate(translate);
    // Proves that the translation has run in the frame; only then does the absence of `font` in
    // the member's own text mean anything.
    await expect(editorFrame(page).locator('#placeholder font').first()).toBeAttached();
    await expect(editor(page).locator('font')).toHaveCount(0);
    expect(problems).toEqual([]);
  });
});

test.describe('on a phone', () => {
  test.use({ viewport: { width: 390, height: 500 }, hasTouch: true, isMobile: true });

  test('"Save" is not lost on a word that was being composed as the page was scrolled', async ({
    page,
  }) => {
    const member = await Member.create();
    await addQuote(member, 'Q');
    await signInForQuotes(page, member);
    await followLink(member, 'bwktraderapp://quotes/quote/Q');
    const title = page.getByRole('textbox', { name: 'Quote title' });
    await title.tap();
    await title.press('End');
    const devTools = await page.context().newCDPSession(page);
    // The selection stands behind the word: a space and five letters make 6.
    const word = { text: ' again', selectionStart: 6, selectionEnd: 6 };
    // Leaves the word open, as a phone's keyboard does while someone types; ordinary key presses
    // would have entered it for good.
    await devTools.send('Input.imeSetComposition', word);

    const form = page.getByTestId('quote-details');
    // Scrolls by touch alone, so that nothing else takes the focus from the title or ends the
    // composition.
    for (let pull = 0; pull < 5; pull++) await moveFingers(form, [[0, 150]], [[0, -150]]);
    await expect(title).not.toBeInViewport();
    // Taps a bare point, 50 to the right and 20 down from the button's corner. Playwright's own
    // `tap` on the button would first scroll and wait for it to be still, and could hide a lost
    // tap.
    const { x, y } = (await saveButton(page).boundingBox())!;
    await page.touchscreen.tap(x + 50, y + 20);
    // The title was "Job Q", so the composed word must be saved with it. The write arrives some
    // time after the tap, hence the polling.
    await expect
      .poll(async () => (await member.read(quotePath(member, 'Q')))?.title)
      .toBe('Job Q again');
    // Pulled down any further, the page would be loaded anew.
    await expect(page.locator('html')).toHaveCSS('overscroll-behavior-y', 'none');
  });
});
