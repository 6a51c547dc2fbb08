/*
 * Turns a tab's label into its icon, coloured by whether the tab is active.
 */
import { Icon, type IconName } from '@bwk/kit';
import { Inbox } from '@bwk/kit/iconography';
import { palette } from '@bwk/style';

/**
 * The keys are labels in kebab case, so a renamed tab needs a new key here. Inbox is absent
 * because it has a component of its own, chosen before the lookup.
 */
const glyphs: Record<string, IconName> = {
  insights: 'bar-chart',
  home: 'storefront',
  campaigns: 'coffee',
  messages: 'chat-centered-text',
  jobs: 'list',
  reviews: 'star',
  opportunities: 'list',
  photos: 'camera',
  more: 'ellipsis',
};

interface IconSwitchProps {
  /** The tab's label in kebab case. */
  icon: string;
  isJobsBoardEnabled?: boolean;
  active: boolean;
  size: number;
}

export function IconSwitch({ icon, isJobsBoardEnabled, active, size }: IconSwitchProps) {
  const color = active
    ? palette.tessal.tokenColorPrimaryBlue
    : palette.system.tokenLegacyColorTextSecondary;

  if (icon === 'inbox') return <Inbox size={size} color={color} />;
  // The jobs board takes over the list.
  const glyph = icon === 'jobs' && isJobsBoardEnabled ? 'calendar-check-fill' : glyphs[icon];
  // A label without an entry draws nothing, which leaves the tab with its caption alone.
  return glyph ? <Icon name={glyph} color={color} width={size} height={size} /> : null;
}
