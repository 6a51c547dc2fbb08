/*
 * Follows leads from the job lists to the details screen and back: answering, declining, recording
 * progress, taking notes, asking for a review. Most tests start with openLead, which leaves one
 * lead "A" open and marked as viewed; the list tests add their leads first and sign in afterwards.
 * The page shows what the member is told, and `stored` polls the record to see what was really
 * saved. Much of the rest is about timing: refused or stalled writes, double taps, toasts that run
 * out, and changes that arrive from elsewhere while a job is open. Helpers that change the page's
 * timers act from the moment they are called.
 */
import type { Page } from '@playwright/test';
import type { Fields } from '../local/firestore/values';
import { accepted, addLead, jobCard, leadPath, minutesAgo, shownList } from './leads';
import { denyNextWrite, expect, failNext, Member, setRemoteConfig, signIn, test } from './member';
import { button, catchLinks, doubleTap, followLink, goBack, showSystemBars } from './screen';

const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();
/**
 * Looks inside the shown list, since the lists of other tabs can be in the page at the same time.
 */
const titles = (page: Page) => shownList(page).getByTestId('job-card-header');
const failureToast = (page: Page) => page.getByText('Something went wrong');
/**
 * Polls the server's record, not the page. The caller adds the matcher and awaits it, and has to
 * name the job if it isn't "A".
 */
const stored = (member: Member, jobId = 'A') =>
  expect.poll(() => member.read(leadPath(member, jobId)));
const aDate = expect.any(Date);

/** A member with the one lead "A", which is open on the screen and marked as viewed. */
async function openLead(page: Page, fields: Fields = {}) {
  const member = await Member.create();
  await addLead(member, 'A', fields);
  await signIn(page, member);
  await jobCard(page, 'A').click();
  await expect(page.getByTestId('job-details-card')).toBeVisible();
  // Opening the lead causes a write of its own. Waiting for it here keeps a refusal that a test
  // arms next from being used up by that write.
  await stored(member).toMatchObject({ viewed: true });
  return member;
}

const refuseNextWrite = (member: Member) => denyNextWrite(leadPath(member, 'A'));

/** From now on a toast that is shown for so many milliseconds stays for `longer` instead. */
const prolongToasts = (page: Page, usual: number, longer: number) =>
  page.evaluate(
    ({ usual, longer }) => {
      // Timers are told apart by their exact length, so others keep their time. Calls can be
      // stacked: after 2500 to 12,000, a second call from 2500 to 1e9 wins, because the inner
      // wrapper sees 1e9 and lets it through. 1e9 ms is over eleven days and still below
      // 2,147,483,647, beyond which browsers fire a timer at once.
      const { setTimeout: start } = window;
      window.setTimeout = ((run: () => void, time?: number, ...rest: unknown[]) =>
        start(run, time === usual ? longer : time, ...rest)) as never;
    },
    { usual, longer },
  );

test('each tab lists its own jobs, live', async ({ page }) => {
  const member = await Member.create();
  const leads: Record<string, Fields> = {
    new: {},
    closed: { closed: true },
    declined: { status: 'DECLINED' },
    interested: accepted(),
    quoted: { ...accepted(), acceptedStatus: 'QUOTED' },
    completed: { ...accepted(), acceptedStatus: 'COMPLETED' },
    lost: { ...accepted(), acceptedStatus: 'LOST' },
    damaged: { postcode: null },
  };
  // The position sets the age: "new" is one minute old, "closed" two, and so on. Lists with the
  // newest first therefore show the jobs in the order written above.
  for (const [age, [jobId, fields]] of Object.entries(leads).entries()) {
    await addLead(member, jobId, { ...fields, dateDisplayOrder: minutesAgo(age + 1) });
  }
  await signIn(page, member);

  // "All" comes last so that it is the open tab when the fresh job arrives below.
  for (const [tab, jobIds] of Object.entries({
    Archive: ['closed', 'declined', 'lost'],
    Completed: ['completed'],
    Quoted: ['quoted'],
    Interested: ['interested'],
    New: ['new'],
    All: ['new', 'interested', 'quoted'],
  })) {
    await openTab(page, tab);
    // An array has to match the whole list, so this also shows that "damaged", which has no
    // postcode, turns up in none of these tabs.
    await expect(titles(page)).toHaveText(jobIds.map(jobId => `Job ${jobId}`));
  }

  // Added while the list is open, with the latest date, so it has to appear at the top without a
  // reload.
  await addLead(member, 'fresh', { dateDisplayOrder: new Date() });
  await expect(jobCard(page, 'fresh')).toBeInViewport();
  await openTab(page, 'Booked');
  await expect(page.getByText('No jobs to show')).toBeInViewport();
});

test('a long list keeps its pages and its place when a job changes', async ({ page }) => {
  const member = await Member.create();
  // Job "0" is the newest and "34" the oldest, so "34" ends up at the very bottom.
  await Promise.all(
    Array.from({ length: 35 }, (_, age) =>
      addLead(member, `${age}`, { dateDisplayOrder: minutesAgo(age) }),
    ),
  );
  await signIn(page, member);
  await expect(jobCard(page, '0')).toBeVisible();

  // Further pages load while scrolling, so one turn of the wheel isn't enough. The short timeout
  // makes a failed try give way quickly to the next scroll.
  await expect(async () => {
    await shownList(page).hover();
    await page.mouse.wheel(0, 2000);
    await expect(jobCard(page, '34')).toBeInViewport({ timeout: 300 });
  }).toPass();

  // Both changes hit jobs near the end. A list that began again at its first page would lose them
  // from view.
  await member.write(leadPath(member, '33'), { title: 'Job renamed' });
  await member.write(leadPath(member, '32'), { closed: true });
  await expect(jobCard(page, 'renamed')).toBeInViewport();
  await expect(jobCard(page, '32')).toHaveCount(0);
  // Declining takes the job out of the list while its details cover it; the list has to keep its
  // place all the same.
  await jobCard(page, '34').click();
  await button(page, 'Not for me').click();
  await button(page, 'Yes, decline this job').click();
  await goBack(page);
  await expect(jobCard(page, 'renamed')).toBeInViewport();
  await expect(jobCard(page, '34')).toHaveCount(0);

  await button(page, 'More tab').click();
  await expect(page.getByText('My account')).toBeVisible();
  await button(page, 'Jobs tab').click();
  await expect(jobCard(page, 'renamed')).toBeInViewport();
});

test('a member accepts a job and gets the contact details, also after a failure', async ({
  page,
}) => {
  const member = await openLead(page);
  await refuseNextWrite(member);
  await button(page, "I'm interested").click();
  await expect(failureToast(page)).toBeVisible();
  await expect(failureToast(page)).toBeHidden();
  // Checked after the failure was shown, when a premature event would already have been logged.
  expect(await member.events()).not.toContain('jobs_job_accepted');

  await button(page, "I'm interested").click();
  await expect(
    page.getByText("You accepted the job. We've let Jane know that you'll be in touch soon"),
  ).toBeVisible();
  // The number is shown in groups, as in "07700 900 123". A mobile number and an email address
  // make four links.
  await expect(page.getByTestId('contact-details').getByRole('link')).toHaveText([
    /^07700 900 \d{3}$/,
    'jane.doe@homeowners.example',
    'Message in WhatsApp',
    'Send SMS',
  ]);
  await stored(member).toMatchObject({
    status: 'ACCEPTED',
    respondedBy: member.email,
    dateResponded: aDate,
    dateViewed: aDate,
  });
  await expect.poll(() => member.events()).toContain('jobs_job_accepted');
});

test('an acceptance that the server never confirms fails, and the next one succeeds', async ({
  page,
}) => {
  test.slow();
  // The contact details are there from the start, so the links appear as soon as the job is
  // accepted, under the finger that is still tapping.
  const member = await openLead(page, { consumerDetails: accepted().consumerDetails });
  // Holds the answer to the write for two minutes, while reads go on. The app has to give up by
  // itself, within the 30 seconds allowed below.
  await failNext({
    service: 'firestore',
    path: leadPath(member, 'A'),
    delayMs: 120_000,
    only: 'write',
  });
  await button(page, "I'm interested").click();
  await expect(failureToast(page)).toBeVisible({ timeout: 30_000 });
  await expect(page.getByText('You accepted the job')).toHaveCount(0);
  // The first failure has to be off the screen before the job is answered again.
  await expect(failureToast(page)).toBeHidden();

  // The homeowner's number comes to lie where the button was.
  const handedOver = await catchLinks(page);
  await doubleTap(button(page, "I'm interested"));
  await expect(page.getByText('You accepted the job')).toBeVisible();
  await expect(page.getByTestId('contact-details').getByRole('link')).toHaveCount(4);
  // Stays empty only if the second tap didn't open the telephone link.
  expect(handedOver).toEqual([]);
});

test('an answer never brings back a job that was deleted meanwhile', async ({ page }) => {
  const member = await openLead(page);
  await member.remove(leadPath(member, 'A'));
  await button(page, "I'm interested").click();
  await expect(failureToast(page)).toBeVisible();
  // A write that creates missing records would have brought the job back with little more than an
  // answer in it.
  expect(await member.read(leadPath(member, 'A'))).toBeUndefined();
});

test('contact details that stay away are not waited for, and show when they come', async ({
  page,
}) => {
  // Has to come before signing in, so that the page's timers run on the clock that is moved
  // forward below.
  await page.clock.install();
  // The empty details must follow the spread, or those from accepted() would replace them.
  const member = await openLead(page, { ...accepted(), consumerDetails: {} });
  await page.clock.fastForward(10_000);
  await expect(button(page, 'Return to previous page')).toBeVisible();

  // A landline number without an email address leaves a single link; WhatsApp and SMS go with a
  // mobile number.
  await member.write(leadPath(member, 'A'), { consumerDetails: { phone: '02079460000' } });
  await expect(page.getByTestId('contact-details').getByRole('link')).toHaveCount(1);
});

test('a double tap on "No, go back" answers nothing', async ({ page }) => {
  const member = await openLead(page);
  await button(page, 'Not for me').click();
  // Hovering waits until the button has stopped moving, so the position measured next is its final
  // one.
  await button(page, 'No, go back').hover();

  // Whenever the second tap comes: every frame is tried while the next sheet is on its way up.
  const frames = await button(page, 'No, go back').evaluate(async (first: HTMLElement) => {
    const { x, y, width, height } = first.getBoundingClientRect();
    // Clicks whatever lies at the button's old place at that moment, be it the button, the
    // background or the next sheet. The event has to bubble to reach handlers further up.
    const tap = () =>
      document
        .elementFromPoint(x + width / 2, y + height / 2)
        ?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
    const sheet = () => document.querySelector('[data-testid=job-details-bottom-sheets-initial]');
    // A sheet that isn't there yet counts as rising, since its edge is taken as Infinity. The
    // extra pixel allows for rounding.
    const isRising = () => (sheet()?.getBoundingClientRect().bottom ?? Infinity) > innerHeight + 1;
    let count = 0;
    // Taps at least once, then once per frame until the sheet has arrived. The limit of 600 frames
    // keeps a sheet that never comes from hanging the test.
    do {
      tap();
      await new Promise(requestAnimationFrame);
    } while (++count < 600 && isRising());
    return count;
  });
  // With a single frame there would have been no tap during the movement, and the test would have
  // shown nothing.
  expect(frames).toBeGreaterThan(1);

  await button(page, 'Not for me').click();
  await button(page, 'Yes, decline this job').click();
  // The last event to be expected. Once it is there, the list can be read a single time.
  await expect.poll(() => member.events()).toContain('jobs_job_declined');
  const answers = (await member.events()).filter(name => /accepted|not_interested/.test(`${name}`));
  // One "back" from many taps, and no acceptance: the later taps reached neither the old button
  // nor those of the next sheet.
  expect(answers).toEqual([
    'jobs_job_not_interested',
    'jobs_job_not_interested_back',
    'jobs_job_not_interested',
  ]);
});

test('a list that was refused loads when the member comes back to it', async ({ page }) => {
  const member = await Member.create();
  await addLead(member, 'A');
  // All tabs ask at once, after an early query or two: this strikes "All" and most others.
  const path = `companies/${member.companyId}/leads`;
  await failNext({ service: 'firestore', path, status: 403, times: 8 });
  await signIn(page, member);
  const errors = page.getByText('Error loading jobs data.');
  // The third match shows that at least three lists were refused. They are attached but needn't be
  // visible, as one tab is shown at a time.
  await expect(errors.nth(2)).toBeAttached();
  await expect(errors.first()).toBeInViewport();

  await button(page, 'More tab').click();
  await button(page, 'Jobs tab').click();
  await expect(jobCard(page, 'A')).toBeInViewport();
});

test('a member declines a job, and finishes the survey later', async ({ page }) => {
  const member = await openLead(page);
  await button(page, 'Not for me').click();
  await button(page, 'Yes, decline this job').click();
  // The job is declined already; the survey is a separate step that can be left open.
  await expect(button(page, 'Submit')).toBeInViewport();
  await page.getByRole('radio', { name: 'Other' }).click();
  await page.getByPlaceholder('Tell us why...').fill('No parking');

  await goBack(page);
  await openTab(page, 'Archive');
  await jobCard(page, 'A').click();
  await expect(page.getByPlaceholder('Tell us why...')).toHaveValue('No parking');
  // The reason isn't chosen again, so OTHER in the record shows that the selection was kept along
  // with the text.
  await button(page, 'Submit').click();
  await expect(page.getByText('Thank you for your response')).toBeVisible();
  await stored(member).toMatchObject({
    status: 'DECLINED',
    declineReason: 'OTHER',
    declineReasonDescription: 'No parking',
  });
});

test('the reason for a decline leads to the setting that keeps such jobs away', async ({
  page,
}) => {
  const member = await openLead(page);
  await member.write(leadPath(member, 'A'), { status: 'DECLINED', declineReason: 'TOO_BUSY' });
  await button(page, 'Change your availability').click();
  await expect(page.getByRole('switch', { name: 'Availability toggle' })).toBeVisible();
  await goBack(page);

  // Written from outside while the job is open, so the advice on the screen has to change with the
  // reason.
  await member.write(leadPath(member, 'A'), { declineReason: 'WRONG_JOB_TYPE' });
  // The two subcategories are the "2 categories" that the button names.
  await member.write(`companies/${member.companyId}`, {
    categories: { primary: [{ postcode: 'BW1', webCatId: 100 }], subCategories: [100, 101] },
  });
  await button(page, 'Update your search categories').click();
  await expect(page.getByRole('button', { name: /^Plumber.*2 categories/ })).toBeVisible();
  await goBack(page);
  await expect(page.getByText('Thank you for your response')).toBeVisible();
});

test('a decline can be undone, and stands once the member leaves', async ({ page }) => {
  await setRemoteConfig(page, { enable_decline_undo_toast: 'true' });
  await page.clock.install();
  const member = await openLead(page);

  // Gives the click on "Undo" plenty of time. It has to be set before the toast starts, since a
  // running timer keeps its length.
  await prolongToasts(page, 2500, 12_000);
  await button(page, 'Not for me').click();
  await page.getByText('Undo').click();
  // Goes past the end of the toast: a decline that was still pending would be carried out now, and
  // the record would no longer say OFFERED.
  await page.clock.fastForward(12_000);
  await expect(button(page, "I'm interested")).toBeVisible();
  await stored(member).toMatchObject({ status: 'OFFERED' });

  // The toast's own time never runs out here: only leaving can commit the declines.
  await prolongToasts(page, 2500, 1e9);
  await button(page, 'Not for me').click();
  await expect(page.getByText('Undo')).toBeInViewport();
  await addLead(member, 'B');
  // Leaves the first job by way of a link to the second, while the toast is still open. Further
  // down the second job is left with the back button.
  await followLink(member, 'bwktraderapp://jobs/B');
  await stored(member).toMatchObject({ status: 'DECLINED' });
  await expect(page.getByTestId('job-details-card')).toContainText('Job B');
  await expect(page.getByText('Undo')).toBeHidden();

  await button(page, 'Not for me').click();
  await expect(page.getByText('Undo')).toBeInViewport();
  await goBack(page);
  await stored(member, 'B').toMatchObject({ status: 'DECLINED' });
  // One decline taken back, then two that were committed by leaving.
  await expect
    .poll(async () => (await member.events()).filter(name => name?.includes('undo_toast')))
    .toEqual([
      'jobs_job_undo_toast_cancelled',
      'jobs_job_undo_toast_declined',
      'jobs_job_undo_toast_declined',
    ]);
});

test('a link answers a job once', async ({ page }) => {
  const member = await Member.create();
  await addLead(member, 'A');
  await signIn(page, member);
  await expect(jobCard(page, 'A')).toBeVisible();

  await followLink(member, 'bwktraderapp://jobs/A?action=accept');
  await stored(member).toMatchObject({ status: 'ACCEPTED' });
  await expect(page.getByTestId('contact-details')).toBeVisible();
  // Puts the job back as if it had never been answered. A link that acted on each change of the
  // record would accept it again.
  await member.write(leadPath(member, 'A'), { status: 'OFFERED' });
  await expect(button(page, "I'm interested")).toBeVisible();

  await followLink(member, 'bwktraderapp://jobs/unknown');
  await expect(page.getByText("Sorry, we can't find that page")).toBeVisible();
});

test('a member records the progress of a job until it is completed', async ({ page }) => {
  // With them, the dialog's button lies where "Completed" was.
  await showSystemBars(page);
  const member = await openLead(page, accepted());
  await page.getByText('Lead progress', { exact: true }).click();
  await button(page, 'Quoted').click();
  await expect(page.getByText('Lead progress set to quoted')).toBeVisible();

  await page.getByTestId('job-details-status-dropdown').click();
  // The second tap falls on the dialog that the first one opens. If it confirmed the dialog, there
  // would be no "Cancel" left to press.
  await doubleTap(button(page, 'Completed'), 300);
  await button(page, 'Cancel').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await stored(member).toMatchObject({ acceptedStatus: 'QUOTED' });

  await page.getByTestId('job-details-status-dropdown').click();
  await button(page, 'Completed').click();
  await button(page, 'Move to Completed').click();
  await expect(page.getByText('Job moved to Completed')).toBeVisible();
  await expect(page.getByText('Job completed')).toBeVisible();
  await expect(page.getByTestId('job-details-status-dropdown')).toHaveCount(0);
  // Arrays have to agree in length, so a completion recorded by the earlier double tap would show
  // up as a third entry.
  await stored(member).toMatchObject({
    acceptedStatus: 'COMPLETED',
    acceptStatusHistory: [{ status: 'QUOTED' }, { status: 'COMPLETED' }],
    acceptedStatusDateUpdated: aDate,
  });
});

test('a lost job goes to the archive, and the reason to the statistics', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 560 });
  const member = await openLead(page, accepted());
  const notes = page.getByRole('textbox', { name: 'Your notes' });
  await notes.fill('Too far');
  await page.getByTestId('job-details-status-dropdown').click();
  await button(page, 'Lost').click();
  await button(page, 'Move to Archive').click();
  const survey = page.getByRole('dialog', { name: 'Lead archived. Please tell us more' });
  await survey.getByRole('radio', { name: "Can't get hold of the customer" }).click();
  // The toast with "View job" has to outlast the question about the notes and the way back to the
  // list.
  await prolongToasts(page, 3000, 1e9);
  // Submitting would leave the page, so the unsaved notes raise their question first.
  await button(page, 'Submit').click();
  await button(page, 'No, continue editing').click();
  // Empty is what was stored, so nothing is unsaved any more and going back asks nothing.
  await notes.fill('');
  await goBack(page);

  await page.getByText('View job').click();
  await expect(page.getByText('You marked this job as lost')).toBeVisible();
  await expect
    .poll(async () => (await member.received()).map(({ record }) => record))
    .toContainEqual(
      expect.objectContaining({
        name: 'jobs_job_lost_submit',
        params: expect.objectContaining({ job_id: 'A', option: 'no_contact' }),
      }),
    );
});

test('notes outlive a failed save and a change or fault of the job', async ({ page }) => {
  const member = await openLead(page, accepted());
  const notes = page.getByRole('textbox', { name: 'Your notes' });
  await notes.fill('Bring a 15 mm valve');
  // The status changes under the member's hands and the progress menu goes away, but the notes
  // being typed have to stay.
  await member.write(leadPath(member, 'A'), { status: 'DECLINED' });
  await expect(page.getByTestId('job-details-status-dropdown')).toBeHidden();
  await expect(notes).toHaveValue('Bring a 15 mm valve');
  await member.write(leadPath(member, 'A'), { status: 'ACCEPTED', acceptedStatus: 'BOOKED' });
  await expect(page.getByTestId('job-details-status-dropdown')).toContainText('Booked');
  // From now on the job can't be read any more.
  await member.write(leadPath(member, 'A'), { postcode: null });

  // Strikes the save of the notes, since the writes above were made before it was armed.
  await refuseNextWrite(member);
  await button(page, 'Save').click();
  await expect(failureToast(page)).toBeVisible();
  await goBack(page);
  await button(page, 'No, continue editing').click();
  await expect(notes).toHaveValue('Bring a 15 mm valve');

  await button(page, 'Save').click();
  // The notes can be saved although the rest of the record can no longer be read.
  await stored(member).toMatchObject({ notes: 'Bring a 15 mm valve', notesDateUpdated: aDate });
  await expect(button(page, 'Save')).toBeDisabled();
  await goBack(page);
  // The job was readable once and keeps its place in the list, unlike "damaged" in the first test.
  await expect(jobCard(page, 'A')).toBeInViewport();
});

test('a member asks for a review, and the homeowner is contacted once', async ({ page }) => {
  const member = await openLead(page, { ...accepted(), categoryId: 20 });
  // The second tap must not send a second request, as it would reach the homeowner as another
  // email and SMS.
  await doubleTap(button(page, 'Request review'), 300);
  await expect(
    page.getByText('The request has been sent by email & SMS successfully'),
  ).toBeVisible();

  const contacts = (await member.received()).filter(({ path }) => path === '/review-requests');
  expect(contacts).toHaveLength(1);
  // The id ties the call to the record: the homeowner is contacted about the very request that was
  // stored.
  const { requestId } = contacts[0]!.body as { requestId: string };
  expect(await member.read(`companies/${member.companyId}/reviewRequests/${requestId}`)).toEqual({
    id: requestId,
    jobId: 'A',
    fullName: 'Jane Doe',
    email: 'jane@homeowners.example',
    phone: '07700900123',
    sent: false,
    dateCreated: aDate,
    categoryId: 20,
    uniqueName: null,
  });
});

test('the list asks how an accepted job is getting on', async ({ page }) => {
  await setRemoteConfig(page, { enable_progress_update_modal: 'true' });
  const member = await Member.create();
  await addLead(member, 'A', accepted());
  // Ten hours ago. Both jobs are accepted, and the dialog is expected to ask about "A" first.
  await addLead(member, 'B', { ...accepted(), dateResponded: minutesAgo(600) });
  await signIn(page, member);

  await page.getByRole('radio', { name: 'Booked' }).click();
  await button(page, 'Confirm').click();
  await stored(member).toMatchObject({ acceptedStatus: 'BOOKED', progressModalViewedDate: aDate });
  // The other job has to wait ten minutes.
  await expect(shownList(page).getByText('Booked')).toBeVisible();
  // Checked once the list shows "Booked", so the page has already taken in the answer.
  await expect(page.getByText('Update lead progress')).toHaveCount(0);
});

test('a call log that is refused can be asked for again, and leaves out damaged entries', async ({
  page,
}) => {
  await setRemoteConfig(page, { enable_jobs_call_sms: 'true' });
  await page.clock.install();
  const member = await Member.create();
  // Two entries that differ in their type alone; a single card is expected from them.
  for (const secureContactType of [0, 2]) {
    await member.write(`companies/${member.companyId}/secureContacts/${secureContactType}`, {
      secureContactType,
      fromPhoneNumber: '07700900456',
      contactTime: minutesAgo(90),
      durationSeconds: 3725,
    });
  }
  const path = `secure-contacts-logs/${member.companyId}`;
  // Four refusals, because the app tries again by itself before it reports the failure.
  await failNext({ service: 'member-data', path, status: 403, times: 4 });
  await signIn(page, member);
  await openTab(page, 'Calls/SMS');
  await expect(async () => {
    // Past the waits between the tries.
    await page.clock.fastForward(5000);
    await expect(page.getByText('Something went wrong')).toBeVisible({ timeout: 300 });
  }).toPass();

  await button(page, 'Refresh page').click();
  // 3725 seconds are 62 minutes and 5 seconds; minutes go on past 60 instead of turning into
  // hours.
  await expect(page.getByText('Duration: 62:05')).toBeVisible();
  await expect(page.getByTestId('secure-contact-card')).toHaveCount(1);
});

test('a member who chats reaches the homeowner of a chat job by message', async ({ page }) => {
  const member = await Member.create();
  await setRemoteConfig(page, { chat_test_companies: String(member.companyId) });
  await addLead(member, 'A', { status: 'TENTATIVELY_ACCEPTED', tags: ['chat'] });
  // The member hasn't signed in yet, so it is the backend that turns the tentative acceptance into
  // a full one.
  await stored(member).toMatchObject({ status: 'ACCEPTED' });
  await signIn(page, member);

  const hint = page.getByTestId('InAppMessagingInfoBox');
  await hint.getByLabel('Close').click();
  await expect(hint).toHaveCount(0);
  await jobCard(page, 'A').click();
  await expect(button(page, 'Message')).toBeEnabled();
  // Chat takes the place of the phone number and email. The message button is awaited first, so
  // the details have had their chance to appear.
  await expect(page.getByTestId('contact-details')).toHaveCount(0);
});
