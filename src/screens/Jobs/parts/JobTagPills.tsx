import { StatusPillV2 } from '@bwk/kit';
import { getJobTags } from '../rules/leadTags';

export const JobTagPills = ({ tags }: { tags: string[] }) =>
  getJobTags(tags).map(([variant, label], index) => (
    <StatusPillV2 key={index} variant={variant} label={label} />
  ));
