import { z } from 'zod';
import { config } from '@/config';
import { REQUEST_TIME_LIMIT } from '@/services/http';

const {
  youTubeDataApiBaseUrl: YOUTUBE_DATA_API_BASE_URL,
  youTubeDataApiKey: YOUTUBE_DATA_API_KEY,
} = config;

const Thumbnails = z.record(z.string(), z.object({ url: z.string() }));

const Video = z.object({
  id: z.string(),
  snippet: z.object({ title: z.string(), channelId: z.string(), thumbnails: Thumbnails }),
});

const Channel = z.object({ snippet: z.object({ title: z.string(), thumbnails: Thumbnails }) });

/**
 * The address holds the key, and monitoring reports every address that goes through `fetch`. It can
 * be told to leave out requests by XMLHttpRequest.
 */
const fetchYoutubeDataById = (resource: 'videos' | 'channels', id: string) =>
  new Promise<unknown>((resolve, reject) => {
    const query = new URLSearchParams({ id, part: 'snippet', key: YOUTUBE_DATA_API_KEY });
    const request = new XMLHttpRequest();
    request.open('GET', `${YOUTUBE_DATA_API_BASE_URL}/${resource}?${query}`);
    request.responseType = 'json';
    request.timeout = REQUEST_TIME_LIMIT;
    request.onloadend = () => {
      if (request.status === 200) resolve(request.response);
      else reject(new Error(request.statusText || 'The video service did not answer'));
    };
    request.send();
  });

export const fetchVideoById = (id: string) => fetchYoutubeDataById('videos', id);
export const fetchChannelById = (id: string) => fetchYoutubeDataById('channels', id);

function extractFirstItemMatch(body: unknown) {
  const [first] = z.object({ items: z.array(z.unknown()).default([]) }).parse(body).items;
  if (!first) throw new Error('No matching item found!');
  return first;
}

export type VideoSummary = ReturnType<typeof transformVideoData>;

export function transformVideoData(body: unknown) {
  const { id, snippet } = Video.parse(extractFirstItemMatch(body));
  const largest = ['maxres', 'standard', 'high', 'medium', 'default']
    .map(size => snippet.thumbnails[size])
    .find(Boolean);
  return {
    id,
    title: snippet.title,
    channelId: snippet.channelId,
    thumbnailUrl: largest?.url ?? '',
  };
}

export function transformChannelData(body: unknown) {
  const { snippet } = Channel.parse(extractFirstItemMatch(body));
  return { name: snippet.title, avatarUrl: snippet.thumbnails.default?.url ?? '' };
}
