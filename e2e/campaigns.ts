import type { Page } from '@playwright/test';
import { PROJECTS } from '../local/addresses';
import { campaignPath } from '../local/campaigns/documents';
import { campaignDocument } from '../local/seeds/campaigns';
import { Member, setRemoteConfig, signIn } from './member';
import { button } from './screen';

export type CampaignSeeds = Record<string, Parameters<typeof campaignDocument>[0]>;

export const checkbox = (page: Page, name: string) =>
  page.getByRole('checkbox', { name, exact: true });
export const openSection = (page: Page, title: string) =>
  page
    .getByTestId('expanding-dropdown-touchable-expand')
    .filter({ has: page.getByText(title, { exact: true }) })
    .click();

/** Writes as the back end would, behind the app's back. */
export async function setCampaigns(member: Member, campaigns: CampaignSeeds) {
  for (const [id, seed] of Object.entries(campaigns)) {
    await member
      .inProject(PROJECTS.campaigns)
      .write(campaignPath(member.companyId, id), campaignDocument(seed));
  }
}

/** A pay-per-lead member with a credit of £500 and these campaigns, by id, looking at their list. */
export async function openCampaigns(page: Page, campaigns: CampaignSeeds = {}) {
  const member = await Member.create({
    company: { maximumCredit: 500 },
    companyV2: { isPayPerLead: true },
  });
  await setCampaigns(member, campaigns);
  await setRemoteConfig(page, { enable_ppl_experience_v1: 'true', enable_campaigns_v1: 'true' });
  await signIn(page, member);
  // The tab, or in a wide window the drawer's section.
  await page.getByText(/^(More|My billing)$/).click();
  await page.getByText('My campaigns').click();
  await button(page, 'Request a new campaign').waitFor();
  return member;
}

/** From the list to the work areas of a new campaign for boiler repairs. */
export async function chooseBoilerRepair(page: Page) {
  await button(page, 'Request a new campaign').click();
  await button(page, 'Heating engineer').click();
  await checkbox(page, 'Boiler repair').click();
  await page.getByText('2 selected').waitFor();
  await button(page, 'Continue').click();
}
