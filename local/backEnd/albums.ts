import { PROJECTS } from '../addresses';
import type { Fields, FirestoreStore } from '../firestore/store';

const FLAGGED = ['AI_FLAGGED', 'HUMAN_FLAGGED'];

/** What the company's list of albums shows of an album's items. */
export function summaryOf({
  items = [],
  itemsOrder = [],
}: {
  items?: Fields[];
  itemsOrder?: string[];
}) {
  const cover = itemsOrder
    .map(id => items.find(item => item.id === id))
    .find(item => (item?.type === 'VIDEO' ? item.url : item?.status === 'LIVE'));
  return {
    imageCount: items.length,
    flaggedImageCount: items.filter(({ status }) => FLAGGED.includes(String(status))).length,
    thumbnail: cover?.url ?? null,
    thumbnailMetadata: cover?.metadata ?? null,
  };
}

/** Completes an item, in whichever album it is by now, and then that album's summary. */
export function publishPhoto(
  store: FirestoreStore,
  companyId: string,
  itemId: string,
  image: Fields,
) {
  const companyPath = `companies/${companyId}`;
  const complete = (item: Fields) => ({
    ...item,
    ...image,
    // The member may have turned the photo meanwhile.
    metadata: { ...(item.metadata as Fields), ...(image.metadata as Fields) },
  });

  for (const { id, path, fields } of store.list(PROJECTS.main, `${companyPath}/albums`)) {
    const stored = (fields.items ?? []) as Fields[];
    if (!stored.some(item => item.id === itemId)) continue;
    const items = stored.map(item => (item.id === itemId ? complete(item) : item));
    store.write(PROJECTS.main, path, { items }, { merge: true });

    const summaries = (store.read(PROJECTS.main, companyPath)?.albums ?? []) as Fields[];
    const albums = summaries.map(summary =>
      summary.id === id ? { ...summary, ...summaryOf({ ...fields, items }) } : summary,
    );
    store.write(PROJECTS.main, companyPath, { albums }, { merge: true });
  }
}
