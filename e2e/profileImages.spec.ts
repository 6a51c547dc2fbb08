/*
 * Puts generated pictures with coloured bands through choosing, cropping, uploading and replacing,
 * for the logo and the cover photo. An upload has two parts that finish separately: the file in
 * storage and an entry under details in the company record, which is LIVE once published. The
 * tests delay or refuse one of the two and read the entry, or download the picture and tell by its
 * bands which part was cut out. A fault works on the next matching request, so it is set before
 * the upload it is meant for.
 */
import type { Page } from '@playwright/test';
import jpeg from 'jpeg-js';
import { denyNextWrite, expect, failNext, Member, signIn, test } from './member';
import {
  BANDS,
  bandedPicture,
  card,
  choosePicture,
  countRenders,
  open,
  shown,
  touchCropper,
} from './profiles';
import { button } from './screen';

type Stored = { imageId: string; status: string; url?: string; metadata?: { width: number } };

const COVER = 'enable_banner_image_upload';
const CROPPER = 'enable_cropping_utility';
const small = bandedPicture(200, 100);
const logoTile = (page: Page) => page.getByTestId('profile-logo');

/**
 * Gives undefined when the company, its details or the field is missing, which the tests read as
 * "no picture".
 */
async function record(member: Member, field = 'logo') {
  const company = await member.read(`companies/${member.companyId}`);
  return (company?.details as Record<string, Stored | undefined> | undefined)?.[field];
}

async function published(member: Member, field = 'logo') {
  await expect.poll(async () => (await record(member, field))?.status).toBe('LIVE');
  // The poll hands back no value, so the entry is read once more.
  return (await record(member, field))!;
}

/** The stored picture, with the name of the band at a place given in shares of its sides. */
async function download({ url }: Stored) {
  const { width, height, data } = jpeg.decode(await (await fetch(url!)).arrayBuffer());
  const bandAt = (x: number, y: number) => {
    // The data holds four bytes per pixel, row by row. In a picture of 1600 by 1600, the place
    // 0.5, 0.5 starts at 4 * (800 * 1600 + 800) = 5123200. Shares must stay below 1, or the index
    // leaves the row or the picture.
    const start = 4 * (Math.floor(y * height) * width + Math.floor(x * width));
    // JPEG changes colours a little, hence the margin of 60 in each channel. A colour near no band
    // gives undefined.
    const isNear = (value: number, index: number) => Math.abs(value - data[start + index]!) < 60;
    return Object.entries(BANDS).find(([, colour]) => colour.every(isNear))?.[0];
  };
  return { size: [width, height], bandAt };
}

/** The picture's left edge and width, in widths of the guide, once it is at rest. */
async function framing(page: Page) {
  const image = page.getByTestId('photo-cropper-image');
  // Counted in frames: on a busy machine it takes a few until the picture starts to move.
  await image.evaluate(async node => {
    let before = '';
    for (let framesAtRest = 0; framesAtRest < 10; ) {
      await new Promise(requestAnimationFrame);
      const place = JSON.stringify(node.getBoundingClientRect());
      // Ten frames in a row at the same place count as rest; a single move starts the count again.
      framesAtRest = place === before ? framesAtRest + 1 : 0;
      before = place;
    }
  });
  const picture = await image.boundingBox();
  const guide = (await page.getByTestId('photo-cropper-guide').boundingBox())!;
  // Left is 0 when the edges meet and negative when the picture sticks out to the left of the
  // guide.
  return { left: (picture!.x - guide.x) / guide.width, width: picture!.width / guide.width };
}

test.describe('the cropper', () => {
  test.use({ hasTouch: true });

  test('stores the part of a logo that was dragged under the guide', async ({ page }) => {
    const member = await Member.create();
    await open(page, member, 'profile', ['enable_new_profile_v1', CROPPER]);
    await button(page, 'add logo').click();
    await choosePicture(page, bandedPicture(4000, 3000));
    await expect(shown(page, 'Crop Photo')).toBeVisible();

    // Far past the picture's edge, from where it springs back.
    await touchCropper(page, [[150, 0]], [[-150, 40]]);
    // At the guide's height, 4000 by 3000 is 4/3 as wide as the square guide, so a third hangs
    // over. Dragged left to its end, the picture has that whole third on the left.
    expect((await framing(page)).left).toBeCloseTo(-1 / 3, 2);
    await button(page, 'Done').click();
    await expect(shown(page, 'Company logo updated')).toBeVisible({ timeout: 30_000 });
    await expect(page.getByTestId('profile-logo-profile-picture')).toBeVisible();

    const logo = await published(member);
    expect(logo.url).toContain(`/${member.companyId}/companyLogo/${logo.imageId}`);
    const { size, bandAt } = await download(logo);
    expect(size).toEqual([1600, 1600]);
    // The crop runs from 1000 to 4000 in the source. The samples lie close to either side of a
    // third and two thirds, so a small shift would already change a colour; a crop from the middle
    // would start at 500.
    expect([0.01, 0.32, 0.35, 0.65, 0.68, 0.99].map(x => bandAt(x, 0.5)).join()).toBe(
      'green,green,blue,blue,yellow,yellow',
    );

    await logoTile(page).click();
    await button(page, 'Delete image').click();
    await button(page, 'Delete').click();
    await expect(shown(page, 'Company logo deleted')).toBeVisible();
    expect(await record(member)).toBeUndefined();
    await expect(button(page, 'add logo')).toBeVisible();
  });

  test('follows a pinch without a render, on a photo taken upright', async ({ page }) => {
    const member = await Member.create();
    const renders = await countRenders(page);
    await member.write(`profile/${member.companyId}`, { profileDescription: '<p>Taps</p>' });
    const renewed = page.waitForResponse(
      response => /profile-description/.test(response.url()) && response.ok(),
    );
    await open(page, member, 'profile', [COVER, CROPPER]);
    // What is still arriving for the cards would count as renders.
    await renewed;
    await expect(page.getByTestId('profile')).toContainText(
      /Taps.*Available for.*miles.*Plumber.*BW1/,
    );
    await card(page, 'Profile cover photo').click();
    await choosePicture(page, bandedPicture(1600, 1200, { isTurned: true }));
    await expect(page.getByText('Photo library')).toHaveCount(0);
    expect((await framing(page)).width).toBeCloseTo(1, 2);

    const before = await renders();
    await touchCropper(
      page,
      [
        [-40, 0],
        [40, 0],
      ],
      [
        [-120, 0],
        [120, 0],
      ],
    );
    const { width: zoom } = await framing(page);
    expect(zoom).toBeGreaterThan(1.5);
    expect(before).toBeGreaterThan(0);
    // The fingers went from 80 to 240 apart, yet the count must stand still, as the picture has to
    // move without a render. The check above 0 shows that the counter works.
    expect(await renders()).toBe(before);

    await button(page, 'Done').click();
    const { size, bandAt } = await download(await published(member, 'heroBanner'));
    // Upright it is 1200 wide; a small crop isn't enlarged.
    expect(size[0]).toBeCloseTo(1200 / zoom, -1);
    // The guide is 16 by 9: at a zoom of 2 the crop is 600 wide and about 338 high. A precision of
    // -1 allows 5 pixels either way.
    expect(size[1]).toBeCloseTo(((1200 / zoom) * 9) / 16, -1);
    // Left and right agree at one height while the colour changes further down, so the bands lie
    // across, as they do in the upright photo.
    expect([bandAt(0.1, 0.4), bandAt(0.9, 0.4), bandAt(0.1, 0.6)]).toEqual([
      'green',
      'green',
      'blue',
    ]);
  });

  test('stays open when the crop fails, and uploads nothing when cancelled', async ({ page }) => {
    const member = await Member.create();
    await open(page, member, 'profile', [CROPPER]);
    await logoTile(page).click();
    await choosePicture(page, small);
    await expect(page.getByTestId('photo-cropper-image')).toBeVisible();
    // A browser passes null when it can't make the file. The method is replaced only once the
    // cropper shows, so that choosing the picture isn't affected.
    await page.evaluate('HTMLCanvasElement.prototype.toBlob = done => done(null)');
    await button(page, 'Done').click();
    await expect(shown(page, 'Sorry, something went wrong')).toBeVisible();
    await button(page, 'Cancel').click();
    await expect(page.getByText('Crop Photo')).toHaveCount(0);
    expect(await record(member)).toBeUndefined();
  });
});

test.describe('a logo that is refused or fails', () => {
  const failUpload = ({ companyId }: Member) =>
    failNext({ service: 'storage', path: `${companyId}/companyLogo`, status: 403 });
  // Counts over the whole test, so an expected number includes the earlier steps.
  const logged = (member: Member, event: string) =>
    expect.poll(
      async () =>
        (await member.events()).filter(name => name === `profile_company_logo_${event}`).length,
    );
  async function upload(page: Page, file = small) {
    await logoTile(page).click();
    await choosePicture(page, file);
  }

  test('leaves no record', async ({ page }) => {
    const member = await Member.create();
    await open(page, member, 'profile');

    // The same bytes under another name: the ending alone gets the file refused.
    await upload(page, { ...small, name: 'logo.gif' });
    await expect(shown(page, 'File type not supported')).toBeVisible();

    await failUpload(member);
    await upload(page);
    await expect(shown(page, 'Unable to upload image. Try again')).toBeVisible();
    // The upload can fail before its mark is stored: until then there is nothing to take back.
    await logged(member, 'object_updated').toBe(1);
    await expect.poll(() => record(member)).toBeUndefined();

    await denyNextWrite(`companies/${member.companyId}`);
    await upload(page);
    // One from the failed storage and one from the refused record; the gif isn't counted.
    await logged(member, 'upload_failure').toBe(2);
    expect(await member.events()).not.toContain('profile_company_logo_upload_success');
    expect(await record(member)).toBeUndefined();

    await upload(page);
    await published(member);
  });

  test('leaves the one before it', async ({ page }) => {
    const member = await Member.create();
    await open(page, member, 'profile');
    await upload(page);
    const first = await published(member);

    await failUpload(member);
    await upload(page);
    await logged(member, 'upload_failure').toBe(1);
    // The second is the mark of the failed upload. Only after it does an entry equal to the first
    // show that the old one was put back, and not that it was still untouched.
    await logged(member, 'object_updated').toBe(2);
    await expect.poll(() => record(member)).toEqual(first);

    await upload(page);
    // The status is LIVE from the start here, so a new url is the sign that the replacement is
    // through. The imageId stays the same.
    await expect.poll(async () => (await record(member))?.url).not.toBe(first.url);
    expect((await record(member))?.imageId).toBe(first.imageId);
  });
});

test('a logo is published also when its file arrives before its record', async ({ page }) => {
  const member = await Member.create();
  await open(page, member, 'profile');
  const path = `companies/${member.companyId}`;
  // Holds the record back for 3 seconds, so that the file is there first. The logo must still
  // become LIVE once the record follows.
  await failNext({ service: 'firestore', path, only: 'write', delayMs: 3000 });
  await logoTile(page).click();
  await choosePicture(page, small);
  await published(member);
  await expect(page.getByTestId('profile-logo-profile-picture')).toBeVisible();
});

test('a flagged cover photo can be replaced', async ({ page }) => {
  const heroBanner = { imageId: 'cover', status: 'AI_FLAGGED' };
  const member = await Member.create({ companyV2: { details: { heroBanner } } });
  await open(page, member, 'profile', [COVER]);
  await page.getByTestId('cover-photo-image-warning-icon').click();
  await expect(shown(page, 'Your image violates our guidelines')).toBeVisible();
  await expect(button(page, 'Delete cover photo')).toBeVisible();

  await choosePicture(page, small, 'Upload new cover photo');
  await expect(shown(page, 'Profile cover photo updated')).toBeVisible();
  // The replacement takes over the imageId of the flagged photo.
  expect((await published(member, 'heroBanner')).url).toContain('/bannerImage/cover');
  await expect(page.getByTestId('cover-photo-image-current-image')).toBeVisible();
});

test('another cover photo ends the upload of the one before', async ({ page }) => {
  const heroBanner = {
    imageId: 'cover',
    status: 'LIVE',
    url: 'http://localhost:28480/images/none',
  };
  const member = await Member.create({ companyV2: { details: { heroBanner } } });
  await open(page, member, 'profile', [COVER]);
  const path = `upload/${member.companyId}/bannerImage`;
  // Keeps the first upload under way long enough for the second choice.
  await failNext({ service: 'storage', path, delayMs: 10_000 });
  const choose = async (width: number) => {
    // The wait begins before the click, or the request could pass unseen. It ends when the request
    // starts, not when it is answered.
    const sending = page.waitForRequest(/name=.*bannerImage/);
    await card(page, 'Profile cover photo').click();
    await choosePicture(page, bandedPicture(width, 100));
    return sending;
  };
  const first = await choose(200);
  await choose(300);
  // failure() is null until the request fails, so a value means that the first upload was cut off.
  // The width of 300 then comes from the second picture.
  await expect.poll(() => first.failure()).not.toBeNull();
  await expect.poll(async () => (await record(member, 'heroBanner'))?.metadata?.width).toBe(300);
});

test.describe('on a desktop', () => {
  test.use({ edition: 'web', viewport: { width: 1280, height: 800 } });

  test('a picture can be dropped, which the first visit tells', async ({ page }) => {
    const member = await Member.create();
    await signIn(page, member);
    await button(page, 'My account').click();
    await shown(page, 'My profile').click();
    await expect(shown(page, 'Did you know?')).toBeVisible();

    // A DataTransfer can't be sent from the test into the page, so it is built there from plain
    // numbers and passed on as a handle.
    const dataTransfer = await page.evaluateHandle(
      bytes => {
        const files = new DataTransfer();
        files.items.add(new File([new Uint8Array(bytes)], 'logo.jpg', { type: 'image/jpeg' }));
        return files;
      },
      [...small.buffer],
    );
    await logoTile(page).dispatchEvent('dragenter', { dataTransfer });
    await page.getByTestId('droppable').dispatchEvent('drop', { dataTransfer });
    await expect(shown(page, 'Company logo updated')).toBeVisible();

    await shown(page, /^Jobs$/).click();
    await expect(logoTile(page)).toHaveCount(0);
    await button(page, 'My account').click();
    await shown(page, 'My profile').click();
    // The page has to be there first, as the hint's count of zero would also hold for one that is
    // still loading.
    await expect(logoTile(page)).toBeVisible();
    await expect(page.getByText('Did you know?')).toHaveCount(0);
  });
});
