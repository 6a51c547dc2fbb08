import { tessal } from '@bwk/style';
import type { ComponentProps } from 'react';
import { CancelChangesModal } from '@/components';

type LeaveQuestionProps = Pick<
  ComponentProps<typeof CancelChangesModal>,
  'hasDataChanged' | 'isSaving' | 'parentScreenName' | 'modalDescription'
>;

/** Asks before a text of the profile is left unsaved. */
export const LeaveQuestion = (props: LeaveQuestionProps) => (
  <CancelChangesModal
    {...props}
    modalTitle="Are you sure?"
    icon="info-fill"
    iconColor={tessal.tokenColorPrimaryBlue}
    continueButtonLabel="No, continue editing"
    discardButtonLabel="Yes, ignore changes"
  />
);
