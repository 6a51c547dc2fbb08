import { IMAGE_STATUS } from '@/schemas';

export const FLAGGED_IMAGE_BLUR_RADIUS = 5;

/** Whether moderation has refused the picture. */
export const isImageFlagged = (status?: IMAGE_STATUS | null): boolean =>
  status === IMAGE_STATUS.AI_FLAGGED || status === IMAGE_STATUS.HUMAN_FLAGGED;
