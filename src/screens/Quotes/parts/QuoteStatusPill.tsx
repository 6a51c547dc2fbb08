import { StatusPill } from '@bwk/kit';
import { QuoteStatus } from '@/schemas';
import { formatLabel, getStatusPillVariant } from '../rules/formats';

interface QuoteStatusPillProps {
  status?: QuoteStatus;
  testID?: string;
}

export const QuoteStatusPill = ({ status = QuoteStatus.DRAFT, testID }: QuoteStatusPillProps) => (
  <StatusPill variant={getStatusPillVariant(status)} label={formatLabel(status)} testId={testID} />
);
