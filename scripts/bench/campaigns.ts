// The wizard's work areas, with the largest region and its largest area open.
import type { Browser, Locator } from '@playwright/test';
import { checkbox, chooseBoilerRepair, openCampaigns, openSection } from '../../e2e/campaigns';
import { APP_PORT } from '../ports';
import { medians, PHONE, slowDown } from './measure';

/** From the press until the frame that shows its result has been painted, by the page's own clock. */
const timeToAnswer = (control: Locator) =>
  control.evaluate(
    (element: HTMLElement) =>
      new Promise<number>(resolve => {
        const start = performance.now();
        new MutationObserver((_, observer) => {
          observer.disconnect();
          requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - start)));
        }).observe(element, {
          attributeFilter: ['aria-checked'],
          characterData: true,
          subtree: true,
        });
        element.click();
      }),
  );

/** The milliseconds for one district, and for the whole region. */
export async function tickWorkAreas(browser: Browser) {
  const context = await browser.newContext({ ...PHONE, baseURL: `http://localhost:${APP_PORT}` });
  const page = await context.newPage();
  await openCampaigns(page);
  await chooseBoilerRepair(page);
  await openSection(page, 'Scotland');
  await openSection(page, 'Paisley');
  await slowDown(page);

  const times = await medians(
    () => timeToAnswer(checkbox(page, 'PA1')),
    () => timeToAnswer(page.getByTestId('details-header-toggle-select').first()),
  );
  await context.close();
  return times;
}
