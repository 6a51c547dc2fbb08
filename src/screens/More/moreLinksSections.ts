/*
 * Holds the content of the More menu as data: titled sections, each with links to a screen of the
 * app or to an outside address. Two separate switches hide a link. The disabled value is worked
 * out once, when this module loads, from the platform or the environment, while isDisabled is
 * called with the member's flags whenever generateMoreLinks filters the list. That function
 * returns new section objects with new link lists, so the array here is shared and stays
 * unchanged.
 */
import type { IconName } from '@bwk/kit';
import { Experiment, type IconComponent, Star, UserHardHat } from '@bwk/kit/iconography';
import {
  ACCREDITATIONS_SCREEN,
  ADVERTISE_IN_A_DIRECTORY_SCREEN,
  config,
  DEMO_SCREEN,
  FAQ_URL,
  HIRE_APPRENTICE_URL,
  INSURANCE_SCREEN,
  INVOICES_SCREEN,
  IS_IOS,
  IS_WEB,
  LABS_SCREEN,
  LOGIN_DETAILS_SCREEN,
  MARKETING_PREFERENCES_SCREEN,
  MY_CAMPAIGNS_SCREEN,
  MY_MEMBERSHIP_SCREEN,
  NOTIFICATION_PREFERENCES_SCREEN,
  OFFERS_AND_DISCOUNTS_SCREEN,
  OPPORTUNITIES_LEADS_SPEND_SCREEN,
  ORDER_MARKETING_MATERIALS_SCREEN,
  OVERRIDE_FEATURE_FLAGS_SCREEN,
  PAY_BRINDLEWICK_SCREEN,
  PRIVACY_PREFERENCES_SCREEN,
  PROFILE_SCREEN,
  QUOTES_SCREEN,
  REVIEWS_SCREEN,
  SUBCONTRACTING_SCREEN,
  TERMS_AND_CONDITIONS_URL,
  USEFUL_DOCUMENTS_SCREEN,
  WHISTLEBLOWER_SCREEN,
} from '@/config';
import type { NavigationFlags } from '@/navigation';

/**
 * The type doesn't force a choice between screenLink and externalLink. In useOpenMoreLink
 * externalLink wins if both are set, and with neither a press is logged and opens nothing.
 */
export interface MoreLink {
  /**
   * Becomes part of the name of the click event, so a new id also changes what analytics receives.
   */
  id: string;
  /**
   * Serves as the row's testID too, so rewording it affects tests that look the row up.
   */
  label: string;
  screenLink?: string;
  /** An address, or how to make it from the member's identity-server token. */
  externalLink?: string | ((idServerAuthToken: string) => string);
  iconName?: IconName;
  /**
   * The entries below give either this or iconName, not both.
   */
  tessalIcon?: IconComponent;
  /** Never shown in this edition or environment. */
  disabled?: boolean;
  /** Not shown to this member. */
  isDisabled?: (flags: NavigationFlags) => boolean;
}

/**
 * Filtering drops links but not sections. Every section below has at least one link without
 * conditions, such as 'profile' or 'view_invoices', so none is left as a bare heading.
 */
export interface MoreLinksSection {
  id: string;
  title: string;
  /** Stands before the member's id. */
  summary?: string;
  /**
   * The MoreLinks screen doesn't draw this one; its headings consist of the title and the summary.
   */
  iconName: IconName;
  links: MoreLink[];
}

/**
 * generateMoreLinks maps and filters without sorting, so the order here is the order it returns,
 * for sections and for the links within them.
 */
export const moreLinksSections: MoreLinksSection[] = [
  {
    id: 'myMembership',
    title: 'My account',
    summary: 'Member ID:',
    iconName: 'check',
    links: [
      { id: 'profile', label: 'My profile', screenLink: PROFILE_SCREEN, iconName: 'profile' },
      {
        id: 'membership',
        label: 'My membership',
        screenLink: MY_MEMBERSHIP_SCREEN,
        iconName: 'user-card',
        disabled: IS_IOS,
        // Works alongside the disabled value above: on iOS the link is gone whatever the flag
        // says, elsewhere it goes once the flag is on.
        isDisabled: flags => flags.enablePPLExperience,
      },
      {
        id: 'insurance',
        label: 'Insurance (PLI)',
        screenLink: INSURANCE_SCREEN,
        iconName: 'shield-check',
      },
      {
        id: 'accreditations',
        label: 'Accreditations',
        screenLink: ACCREDITATIONS_SCREEN,
        iconName: 'medal',
      },
      {
        id: 'reviews',
        label: 'Reviews',
        screenLink: REVIEWS_SCREEN,
        tessalIcon: Star,
        // The link makes up for a tab. With chat on, generateMainRouteKeys puts 'inbox' in the
        // second place instead of 'reviews', and Reviews moves into this menu; with chat off the
        // tab is there and the link isn't needed.
        isDisabled: flags => !flags.enableChatExperience,
      },
      {
        id: 'order_marketing',
        label: 'Order marketing materials',
        screenLink: ORDER_MARKETING_MATERIALS_SCREEN,
        iconName: 'sticker',
      },
    ],
  },
  {
    id: 'growMyBusiness',
    title: 'Grow my business',
    iconName: 'storefront',
    links: [
      {
        id: 'subcontracting',
        label: 'Subcontracting',
        screenLink: SUBCONTRACTING_SCREEN,
        tessalIcon: UserHardHat,
        // A flag that is missing counts as off: !undefined is true, so the link stays hidden until
        // the flag is on.
        isDisabled: flags => !flags.enableSubcontracting,
      },
      {
        id: 'advertise_directory',
        label: 'Advertise in a directory',
        screenLink: ADVERTISE_IN_A_DIRECTORY_SCREEN,
        iconName: 'storefront',
      },
      {
        id: 'offers_discounts',
        label: 'Offers & discounts',
        screenLink: OFFERS_AND_DISCOUNTS_SCREEN,
        iconName: 'price-tag',
      },
      {
        id: 'hire_apprentice',
        label: 'Hire an apprentice',
        externalLink: HIRE_APPRENTICE_URL,
        iconName: 'person-magnify',
      },
    ],
  },
  {
    id: 'myBilling',
    title: 'My billing',
    iconName: 'credit-card',
    links: [
      {
        id: 'opportunities_leads_spend',
        label: 'Opportunities leads spend',
        screenLink: OPPORTUNITIES_LEADS_SPEND_SCREEN,
        iconName: 'list',
        // Both flags are needed. With enableJobsBoardSpending on and enableJobsBoard off, the
        // first half is already true and the link is left out; only with both on are the two
        // halves false.
        isDisabled: flags => !flags.enableJobsBoard || !flags.enableJobsBoardSpending,
      },
      {
        id: 'pay_brindlewick',
        label: 'Pay Brindlewick',
        screenLink: PAY_BRINDLEWICK_SCREEN,
        iconName: 'credit-card',
        disabled: !IS_WEB,
      },
      {
        id: 'my_campaigns',
        label: 'My campaigns',
        screenLink: MY_CAMPAIGNS_SCREEN,
        iconName: 'credit-card',
        // Needs both flags, whereas 'membership' goes as soon as enablePPLExperience is on. With
        // both on, this link comes as that one goes; with enablePPLExperience alone, neither is
        // shown.
        isDisabled: flags => !flags.enablePPLExperience || !flags.enableCampaigns,
      },
      {
        id: 'view_invoices',
        label: 'View invoices',
        screenLink: INVOICES_SCREEN,
        iconName: 'receipt',
      },
      {
        id: 'view_quotes',
        label: 'Quoting and invoicing',
        screenLink: QUOTES_SCREEN,
        iconName: 'receipt',
        isDisabled: flags => !flags.enableQuotes,
      },
    ],
  },
  {
    id: 'support',
    title: 'Help & Support',
    iconName: 'question',
    links: [
      { id: 'faq', label: 'FAQ', externalLink: FAQ_URL, iconName: 'info' },
      {
        id: 'useful_documents',
        label: 'Useful documents',
        screenLink: USEFUL_DOCUMENTS_SCREEN,
        iconName: 'file-text',
      },
      {
        id: 'whistleblower',
        label: 'Whistleblower',
        screenLink: WHISTLEBLOWER_SCREEN,
        iconName: 'whistle',
      },
      {
        id: 'terms_conditions',
        label: 'Terms & Conditions',
        externalLink: TERMS_AND_CONDITIONS_URL,
        iconName: 'clipboard-text',
      },
    ],
  },
  {
    id: 'settings',
    title: 'Settings & Privacy',
    iconName: 'user-gear',
    links: [
      {
        id: 'login_details',
        label: 'Login details',
        screenLink: LOGIN_DETAILS_SCREEN,
        iconName: 'lock-key-open',
      },
      {
        id: 'marketing_prefs',
        label: 'Marketing preferences',
        screenLink: MARKETING_PREFERENCES_SCREEN,
        iconName: 'user-gear',
      },
      {
        id: 'privacy_preferences',
        label: 'Privacy preferences',
        screenLink: PRIVACY_PREFERENCES_SCREEN,
        iconName: 'eye',
      },
      {
        id: 'notification_prefs',
        label: 'Notification preferences',
        screenLink: NOTIFICATION_PREFERENCES_SCREEN,
        iconName: 'notification',
      },
      {
        id: 'labs_prefs',
        label: 'Brindlewick Labs',
        screenLink: LABS_SCREEN,
        tessalIcon: Experiment,
        isDisabled: flags => !flags.enableLabs,
      },
      {
        id: 'demo',
        label: 'Demo',
        screenLink: DEMO_SCREEN,
        iconName: 'video-camera',
        disabled: config.environmentName === 'production',
      },
      {
        id: 'override_feature',
        label: 'Override Feature Flags',
        screenLink: OVERRIDE_FEATURE_FLAGS_SCREEN,
        iconName: 'check-circle',
        // Goes by the member's flag alone, while 'demo' above goes by the environment and ignores
        // the flags.
        isDisabled: flags => !flags.enableOverrideFeatureFlag,
      },
    ],
  },
];
