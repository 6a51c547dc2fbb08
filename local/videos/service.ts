import { HttpError, type LocalRequest, Reply, type Service } from '../http';
import type { Local } from '../local';
import { PICTURES } from '../seeds/hartley/pictures';

const PATH = '/videos';

const VIDEOS = [
  { title: 'Bathroom refit from start to finish', picture: 'bath' },
  { title: 'Fitting a combi boiler in a day', picture: 'boiler' },
  { title: 'How we lay underfloor heating', picture: 'underfloor' },
];

/** An id always names the same video. */
const videoOf = (id: string) =>
  VIDEOS[Buffer.from(id).reduce((sum, byte) => sum + byte, 0) % VIDEOS.length]!;

const drawing = (name: string) =>
  new Reply(200, PICTURES[name], { 'Content-Type': 'image/svg+xml' });

const lookUp =
  (snippetOf: (id: string) => object) =>
  ({ url }: LocalRequest) => {
    if (!url.searchParams.get('key')) throw new HttpError(403, 'The request has no key');
    const id = url.searchParams.get('id');
    return { items: !id || id.startsWith('missing') ? [] : [{ id, snippet: snippetOf(id) }] };
  };

/** The video site's look-ups and thumbnails. */
export const createVideos = ({ origin }: Local): Service => ({
  name: 'videos',
  path: PATH,
  // The addresses hold the key.
  isUnrecorded: true,
  routes: [
    [
      'GET',
      '/v3/videos',
      lookUp(id => ({
        title: videoOf(id).title,
        channelId: 'hartley',
        thumbnails: {
          maxres: { url: `${origin}${PATH}/vi/${encodeURIComponent(id)}/maxresdefault.jpg` },
        },
      })),
    ],
    [
      'GET',
      '/v3/channels',
      lookUp(() => ({
        title: 'Hartley Plumbing & Heating',
        thumbnails: { default: { url: `${origin}${PATH}/avatar` } },
      })),
    ],
    ['GET', '/vi/:id/maxresdefault.jpg', ({ params }) => drawing(videoOf(params.id!).picture)],
    ['GET', '/avatar', () => drawing('logo')],
  ],
});
