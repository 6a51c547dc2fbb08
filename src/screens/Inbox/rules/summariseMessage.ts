/*
 * Picks what represents a message in short: a deletion notice, its text, a word for pictures or a
 * file name.
 */
import type { ChatMessage } from '@/services/chat';
import { MESSAGE_DELETED, PICTURE } from '../texts';
import { parseMarkdown } from './markdown';

/** A message on one line, without mark-up. */
export function summariseMessage({ text, pictures, files, isDeleted }: ChatMessage) {
  if (isDeleted) return MESSAGE_DELETED;
  // Pictures win over files, and a message with neither gives an empty string.
  if (!text) return pictures.length > 0 ? PICTURE : (files[0]?.name ?? '');
  return parseMarkdown(text)
    .map(span => span.text)
    .join('')
    .replace(/\s+/g, ' ');
}
