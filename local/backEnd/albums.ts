import { PROJECTS } from '../addresses';
import type { Fields } from '../firestore/store';
import type { Local } from '../local';

const PATH = /^companies\/([^/]+)\/albums\/([^/]+)$/;
const FLAGGED = ['AI_FLAGGED', 'HUMAN_FLAGGED'];

function summaryOf({ items = [], itemsOrder = [] }: { items?: Fields[]; itemsOrder?: string[] }) {
  const cover = itemsOrder
    .map(id => items.find(item => item.id === id))
    .find(item => item?.url && item.status === 'LIVE');
  return {
    imageCount: items.length,
    flaggedImageCount: items.filter(({ status }) => FLAGGED.includes(String(status))).length,
    thumbnail: cover?.url ?? null,
    thumbnailMetadata: cover?.metadata ?? null,
  };
}

/** Keeps the counts and covers in the company's list of albums. The app adds and removes entries. */
export const watchAlbums = ({ store }: Local) =>
  store.onChange(({ project, path, after }) => {
    const [, companyId, albumId] = PATH.exec(path) ?? [];
    if (project !== PROJECTS.main || !companyId || !after) return;
    const albums = store.read(PROJECTS.main, `companies/${companyId}`)?.albums;
    if (!Array.isArray(albums)) return;
    const changed = albums.map((album: Fields) =>
      album.id === albumId ? { ...album, ...summaryOf(after) } : album,
    );
    store.write(PROJECTS.main, `companies/${companyId}`, { albums: changed }, { merge: true });
  });
