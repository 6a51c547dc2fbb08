import { config } from '@/config';

const REGEX_YOUTUBE_ID = /(?:youtube\.com\/watch\?v=|youtu\.be\/)([\w-]{11})/i;
const REGEX_YOUTUBE_URL = /youtube\.com|youtu\.be/i;
const REGEX_ANY_URL = /^[a-z]{2,}\.[a-z]{2,}/i;

const NOT_SUPPORTED = 'Website not supported';
const INVALID_URL = 'Invalid URL';

/** The video that a pasted text names, or what to tell the member about it. */
export function readVideoLink(text: string): { id?: string; error?: string } {
  const id = REGEX_YOUTUBE_ID.exec(text)?.[1];
  if (id) return { id };
  if (!text || REGEX_YOUTUBE_URL.test(text)) return {};
  return { error: REGEX_ANY_URL.test(text) ? NOT_SUPPORTED : INVALID_URL };
}

export const generateYouTubeThumbnailUrl = (youTubeId: string) =>
  `${config.youTubeImagesBaseUrl}/vi/${encodeURIComponent(youTubeId)}/maxresdefault.jpg`;

export const generateYouTubeUrl = (youTubeId: string) =>
  `https://youtu.be/${encodeURIComponent(youTubeId)}`;
