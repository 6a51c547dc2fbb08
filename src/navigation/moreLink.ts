import type { IconName } from '@bwk/kit';
import type { IconComponent } from '@bwk/kit/iconography';
import type { PlainScreen } from '@/config';
import type { NavigationFlags } from './navigationFlags';

export interface MoreLink {
  id: string;
  label: string;
  screenLink?: PlainScreen;
  /** An address, or how to make it from the member's identity-server token. */
  externalLink?: string | ((idServerAuthToken: string) => string);
  iconName?: IconName;
  tessalIcon?: IconComponent;
  /** Never shown in this edition or environment. */
  disabled?: boolean;
  /** Not shown to this member. */
  isDisabled?: (flags: NavigationFlags) => boolean;
}

export interface MoreLinksSection {
  id: string;
  title: string;
  /** The text before the member's id. */
  summary?: string;
  iconName: IconName;
  links: MoreLink[];
}
