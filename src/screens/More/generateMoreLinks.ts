import type { MoreLinksSection, NavigationFlags } from '@/navigation';
import { moreLinksSections } from './moreLinksSections';

/** The sections of the More menu with the links that this member may follow. */
export function generateMoreLinks(flags: NavigationFlags): MoreLinksSection[] {
  return moreLinksSections.map(section => ({
    ...section,
    links: section.links.filter(link => !link.disabled && !link.isDisabled?.(flags)),
  }));
}

/** The keys of the five main routes, in the order of the tabs. */
export const generateMainRouteKeys = ({
  enableJobsBoard,
  enableChatExperience,
}: Pick<NavigationFlags, 'enableJobsBoard' | 'enableChatExperience'>) => [
  'jobs',
  enableChatExperience ? 'inbox' : 'reviews',
  enableJobsBoard ? 'jobs_board' : 'photos',
  'insights',
  'more',
];
