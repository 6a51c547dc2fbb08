import type { FeatureFlagKey } from '../../src/services/remoteConfig/featureFlags';
import type { Local } from '../local';

/**
 * Every feature, but none of the prompts and banners that would stand in a newcomer's way. Nor the
 * new profile layout: it has no cards, and only they lead to the albums, services and work area.
 */
const FLAGS: FeatureFlagKey[] = [
  'enable_accreditations_v1',
  'enable_banner_image_upload',
  'enable_cropping_utility',
  'enable_decline_undo_toast',
  'enable_in_life_optimisation_v1',
  'enable_jobs_call_sms',
  'enable_labs',
  'enable_ppl_invoice_breakdown_v1',
  'enable_profile_services_v1',
  'enable_quotes_and_invoices_v2',
  'enable_request_review_list',
  'enable_subcontracting_availability_v1',
  'enable_youtube_link_preview_v1',
];

/** No screen asks for this lab: it is there so that the Labs page has a switch to try. */
const LAB = {
  visible: true,
  optInStatus: false,
  friendlyName: 'Sample lab',
  description:
    'Shows how an early feature is offered. Your choice is kept, and changes nothing else.',
};

/** Switches on what the seeded members have to show. Journeys do without: they name their flags. */
export function switchOnShowcase({ accounts, remoteConfig }: Local) {
  const member = (address: string) => accounts.seeded().find(({ email }) => email === address)!;
  const sam = member('sam@hartleyplumbing.example');
  const marcus = member('marcus@bellroofing.example');

  for (const flag of FLAGS) remoteConfig.set(flag, 'true');
  remoteConfig.set('labs_sample', JSON.stringify(LAB));
  remoteConfig.set('chat_test_companies', String(sam.companyId));
  remoteConfig.set('test_users', sam.uid);
  // Pools, not flags: those would put a month's spend on the invoices of members who have none.
  remoteConfig.set('campaigns_beta_companies', String(marcus.companyId));
  remoteConfig.set('test_companies', String(marcus.companyId));
}
