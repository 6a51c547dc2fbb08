/**
 * Every flag with its description for the override screen, in the order in which that screen lists
 * them. This file imports nothing: the fetched values and the stored overrides both start from it.
 */
export const featureFlags = {
  enable_accreditations_v1: {
    description: 'Enables Accreditations feature',
    defaultValue: false,
  },
  enable_banner_image_upload: {
    description: 'Enables the profile banner upload',
    defaultValue: false,
  },
  enable_banner_no_photos: {
    description: 'Enable the No Photos optimisation banner',
    defaultValue: false,
  },
  enable_banner_no_reviews: {
    description: 'Enable the No Reviews optimisation banner',
    defaultValue: false,
  },
  enable_banner_pli: {
    description: 'Enable the PLI Optimisation Banner',
    defaultValue: false,
  },
  enable_campaigns_v1: {
    description: 'Enable campaigns feature',
    defaultValue: false,
  },
  enable_cropping_utility: {
    description: 'Enables the new cropping util in photos',
    defaultValue: false,
  },
  enable_decline_undo_toast: {
    description:
      'Enables "undo" toast after declining a job and hides the decline confirmation modal',
    defaultValue: false,
  },
  enable_in_life_optimisation_v1: {
    description: 'Enable In Life Optimisation Widget on the Insights Dashboard',
    defaultValue: false,
  },
  enable_insights_modal: {
    description: 'Enables the insights dashboard introduction modal',
    defaultValue: false,
  },
  enable_labs: {
    description: 'Enables Brindlewick Lab experiments',
    defaultValue: false,
  },
  enable_labs_modal: {
    description: 'Enables the modal asking users to opt into a trial',
    defaultValue: false,
  },
  enable_member_promise_v1: {
    description: 'Enables the Member Promise banner',
    defaultValue: false,
  },
  enable_new_job_statuses: {
    description: 'Enables the new job status',
    defaultValue: false,
  },
  enable_new_profile_v1: {
    description: 'Enable new version of profile page',
    defaultValue: false,
  },
  enable_ppl_experience_v1: {
    description: 'Enables the pay per lead experience',
    defaultValue: false,
  },
  enable_ppl_invoice_breakdown_v1: {
    description: 'Enables the invoice breakdown for pay per lead experience',
    defaultValue: false,
  },
  enable_progress_update_modal: {
    description:
      'Enables the progress update modal that allows trades to provide an update on their latest jobs.',
    defaultValue: false,
  },
  enable_profile_services_v1: {
    description: 'Services Section under Profile Screen',
    defaultValue: false,
  },
  enable_quotes_and_invoices_v2: {
    description: '2nd Iteration of Quotes, used for first release to Members',
    defaultValue: false,
  },
  enable_quotes_intro_modal: {
    description: 'Enables Quotes intro modal',
    defaultValue: false,
  },
  enable_opportunities_carpenter_trial_end_for_all_opp_user: {
    description:
      'Enables Opportunities carpenter flow end-of-trial banner for all carpenter/opportunities users',
    defaultValue: false,
  },
  enable_opportunities_experience: {
    description:
      'Main switch that will override isJobsBoardEnabled flag in the app to allow access to Opportunities',
    defaultValue: true,
  },
  enable_request_review_list: {
    description: 'Enables the request review list',
    defaultValue: false,
  },
  enable_subcontracting_availability_v1: {
    description: 'Enables the subcontracting screen',
    defaultValue: false,
  },
  enable_youtube_link_preview_v1: {
    description: 'Enables the YouTube Preview link in photos',
    defaultValue: false,
  },
  enable_jobs_call_sms: {
    description: "Enables Jobs board's Calls/SMS feature",
    defaultValue: false,
  },
  enable_payments_poc: {
    description: 'Used to toggle the Adyen Hackathon functionality',
    defaultValue: false,
  },
} satisfies Record<string, { description: string; defaultValue: boolean }>;

export type FeatureFlagKey = keyof typeof featureFlags;
