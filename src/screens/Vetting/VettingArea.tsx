/*
 * Shows the configured vetting address inside the app, keeping clear of all four screen edges.
 */
import { WebScreen } from '@/components';
import { config } from '@/config';

export function VettingArea() {
  return (
    <WebScreen
      uri={config.vettingUrl}
      disableDomainRestriction
      message="You're now being redirected to the vetting area..."
      safeAreaEdges={['top', 'left', 'right', 'bottom']}
    />
  );
}
