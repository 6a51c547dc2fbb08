/*
 * Turns a lead's tags into pills and tells from the same chat tag whether the lead is a chat job.
 */
import type { StatusPillV2 } from '@bwk/kit';
import type { ComponentProps } from 'react';
import type { Lead } from '@/schemas';

type PillVariant = ComponentProps<typeof StatusPillV2>['variant'];
type TagPill = [variant: PillVariant, label: string];

/** Marks a lead whose homeowner can be reached in the app's chat. */
const CHAT_JOB_TAG = 'chat';

const TAG_MAP = new Map<string, TagPill>([[CHAT_JOB_TAG, ['default', 'In-app message']]]);

/**
 * A tag without an entry in the map is dropped, so ['chat', 'other'] gives one pill.
 */
export const getJobTags = (tags: string[] = []): TagPill[] =>
  tags.flatMap(tag => {
    const pill = TAG_MAP.get(tag);
    return pill ? [pill] : [];
  });

export const getIsChatJob = ({ tags = [] }: Partial<Pick<Lead, 'tags'>>) =>
  tags.includes(CHAT_JOB_TAG);
