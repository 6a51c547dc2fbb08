/*
 * Shows the notes form for an accepted job and nothing for any other.
 */
import type { Lead } from '@/schemas';
import { isJobAccepted } from '../../rules/leadStatus';
import { NotesForm } from './NotesForm';

export const JobDetailsNotes = ({ job, testID }: { job: Lead; testID: string }) =>
  isJobAccepted(job.status) ? <NotesForm job={job} testID={testID} /> : null;
