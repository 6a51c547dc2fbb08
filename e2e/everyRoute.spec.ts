// Walks the route registry, so a new screen joins by itself. BWK_SHOTS=folder keeps a picture of each.
import type { Page } from '@playwright/test';
import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import axe from 'axe-core';
import type { NavigationLinks } from '../src/navigation/navigationLinksContext';
import { expect, setRemoteConfig, signIn, test } from './member';
import { everythingOn, MEMBERS, visitsOf } from './routes';

declare global {
  interface Window {
    axe: typeof axe;
    app: { links: NavigationLinks; navigation: NavigationContainerRef<ParamListBase> };
  }
}

/** They would lie over whichever screen is open, and have journeys of their own. */
const NO_PROMPTS = Object.fromEntries(
  ['insights_modal', 'labs_modal', 'quotes_intro_modal', 'progress_update_modal']
    .concat(['banner_no_photos', 'banner_no_reviews', 'banner_pli'])
    .map(flag => [`enable_${flag}`, 'false']),
);

/** Runs in the page: takes the registry and the navigation from React's tree. */
function findApp() {
  const root = document.getElementById('root') as unknown as Record<string, { stateNode: never }>;
  // React adds a random ending to this key, so only its beginning can be searched for.
  const key = Object.keys(root).find(name => name.startsWith('__reactContainer'))!;
  type Fiber = { child?: Fiber; sibling?: Fiber; memoizedProps?: { value?: unknown } };
  // `stateNode` leads to React's root object, whose `current` is the tree now on the screen.
  const fibers: Fiber[] = [(root[key]!.stateNode as { current: Fiber }).current];
  // A `for…of` over an array also reaches what is pushed during the loop, so this visits the whole
  // tree without recursion.
  for (const fiber of fibers) {
    for (let child = fiber.child; child; child = child.sibling) fibers.push(child);
  }
  // A context's provider keeps its value in its props. The first object that has the field wins,
  // so the field's name must be peculiar to the context that is wanted.
  const contextWith = (field: string) =>
    fibers
      .map(({ memoizedProps }) => memoizedProps?.value)
      .find(value => value && typeof value === 'object' && field in value) as never;
  window.app = {
    links: contextWith('globalRoutesKeyedByName'),
    navigation: contextWith('getCurrentRoute'),
  };
  const { globalRoutesKeyedByName, mainRoutes } = window.app.links;
  // The result is copied out of the page, so just the plain fields are handed over. `isMain` has
  // to be worked out here, because `includes` compares identity, which a copy loses.
  return Object.values(globalRoutesKeyedByName).map(route => {
    const { key, name, path, paths } = route;
    return { key, name, path, paths, isMain: mainRoutes.includes(route) };
  });
}

/** Waits until nothing loads or fades any more, and the texts have stopped changing. */
const settle = (page: Page) =>
  page.evaluate(async () => {
    // Screens beneath the open one may stay in the document, and a spinner there must not hold up
    // the wait.
    const isShown = (element: Element) =>
      element.checkVisibility() && !element.closest('[aria-hidden=true], [inert]');
    // A bar with a value shows a known amount and may stay for good, so it doesn't count as
    // loading.
    const spinners = '[data-testid=spinner], [role=progressbar]:not([aria-valuenow])';
    const isLoading = () => [...document.querySelectorAll(spinners)].some(isShown);
    // Only animations that run once: an endless one would never let the page settle.
    const isFading = () =>
      document
        .getAnimations()
        .some(one => one.playState === 'running' && one.effect?.getTiming().iterations === 1);
    // Fades that a script drives are not among the document's animations.
    const textOpacities = () =>
      [...document.querySelectorAll<HTMLElement>('[style*=opacity]')]
        .filter(({ textContent }) => textContent)
        .map(({ style }) => style.opacity);
    const end = Date.now() + 12_000;
    // Any change sets the count back to 0. The first look always differs from the empty `last`, so
    // a still page takes five looks, about half a second. After 12 seconds the wait ends without
    // an error and the checks go on with what is there.
    for (let quietLooks = 0, last = ''; quietLooks < 4 && Date.now() < end; ) {
      await new Promise(resolve => setTimeout(resolve, 100));
      const now = `${document.body.textContent} ${textOpacities()}`;
      quietLooks = now === last && !isLoading() && !isFading() ? quietLooks + 1 : 0;
      last = now;
    }
  });

/**
 * Needs `window.axe`, which the test puts into the page after signing in. For each broken rule it
 * reports the first element only, without classes and styles and cut to 160 characters, to keep
 * the list readable.
 */
const findViolations = (page: Page) =>
  page.evaluate(async () => {
    const { violations } = await window.axe.run({
      iframes: false,
      resultTypes: ['violations'],
      // Fixed labels such as "Jobs tab" can't repeat a badge's number.
      rules: { 'label-content-name-mismatch': { enabled: false } },
    });
    return violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .map(({ id, nodes: [first] }) => {
        const html = first?.html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 160);
        return `${id}: ${html} ${first?.any[0]?.message ?? ''}`;
      });
  });

const SHOWN_AS = [
  { edition: 'android', viewport: { width: 390, height: 844 } },
  { edition: 'web', viewport: { width: 1280, height: 800 } },
] as const;

for (const shownAs of SHOWN_AS) {
  test.describe(`the ${shownAs.edition} edition`, () => {
    test.use(shownAs);

    for (const email of MEMBERS) {
      test(`every route opens for ${email}, accessible and without errors`, async ({ page }) => {
        test.setTimeout(600_000);
        // Filled by the listeners and by the checks below, and emptied after each visit, so that
        // every problem is reported with the route during which it came up.
        const problems: string[] = [];
        page.on('pageerror', error => problems.push(String(error)));
        page.on('console', message => {
          // The browser's own line for a 404: an id that names nothing gets one.
          if (message.type() !== 'error' || /status of 404/.test(message.text())) return;
          // Both editions' walks may create the member's own document at once; the loser tries again.
          if (/status of 409/.test(message.text()) && /:commit/.test(message.location().url))
            return;
          problems.push(`${message.text().slice(0, 300)} ${message.location().url.slice(0, 100)}`);
        });
        await setRemoteConfig(page, { ...(await everythingOn()), ...NO_PROMPTS });
        await signIn(page, { email, password: 'any' });
        await page.getByText('Insights', { exact: true }).first().waitFor();
        await settle(page);
        // Lasts until the page is reloaded, so the walk must move by the app's own navigation and
        // not by address.
        await page.evaluate(axe.source);

        // A page that nobody has touched leaves the focus alone.
        await page.keyboard.press('Tab');
        const faults: string[] = [];
        const routes = await page.evaluate(findApp);
        // Without this, a registry that came back empty would pass, with nothing visited.
        expect(routes.length).toBeGreaterThan(40);
        for (const route of routes) {
          for (const [visit, { params }] of visitsOf(route, email).entries()) {
            await page.evaluate(([name, params]) => window.app.navigation.navigate(name, params), [
              route.name,
              params,
            ] as const);
            await settle(page);
            const skipGuide = page.getByRole('dialog').getByText('Skip', { exact: true });
            // The guide covers the screen, so it is checked first and then closed, for the route
            // beneath to be checked as well.
            if (await skipGuide.isVisible()) {
              problems.push(...(await findViolations(page)));
              await skipGuide.click();
              await settle(page);
            }
            problems.push(...(await findViolations(page)));
            const title = page.getByRole('heading').first();
            // After a move the focus has to be somewhere. Screens without a heading are exempt.
            if (!(await page.locator(':focus').count()) && (await title.count())) {
              problems.push('The focus is lost');
            }

            const open = await page.evaluate(() => window.app.navigation.getCurrentRoute()?.name);
            // A route may lead on to another screen, but only to one that its own `paths` have an
            // entry for.
            if (open !== route.name && !route.paths?.[open ?? '']) {
              problems.push(`"${open}" is open instead`);
            }
            if (process.env.BWK_SHOTS) {
              const name = [shownAs.edition, email.split('@')[0], route.name, visit].join('-');
              await page.screenshot({ path: `${process.env.BWK_SHOTS}/${name}.png` });
            }
            const place = `${route.name} ${JSON.stringify(params)}`;
            faults.push(...problems.splice(0).map(problem => `${place}: ${problem}`));
            // Other routes are left again, so that screens don't pile up; from a main one the walk
            // simply goes on.
            if (!route.isMain) await page.evaluate(() => window.app.navigation.goBack());
          }
        }
        // Compared only at the end, so that one run lists the faults of all routes instead of
        // stopping at the first.
        expect(faults).toEqual([]);
      });
    }
  });
}
