/*
 * Checks that publishing finds a photo by its id alone, in whichever album holds it, and then
 * renews that album's entry in the company's list while the other entry stays as it was.
 */
import { PROJECTS } from '../addresses';
import { FirestoreStore } from '../firestore/store';
import { publishPhoto } from './albums';

it('finds a photo that was moved and turned meanwhile, and gives its album a thumbnail', () => {
  const store = new FirestoreStore();
  const item = { id: 'a', type: 'PHOTO', status: 'SUBMITTED', metadata: { rotation: 90 } };
  store.write(PROJECTS.main, 'companies/7', { albums: [{ id: 'from' }, { id: 'to' }] });
  store.write(PROJECTS.main, 'companies/7/albums/from', { items: [], itemsOrder: [] });
  store.write(PROJECTS.main, 'companies/7/albums/to', { items: [item], itemsOrder: ['a'] });

  // The rotation is stored with the item and the width comes with the image, so the expected
  // metadata proves that the two are merged.
  publishPhoto(store, '7', 'a', { url: 'a.jpg', status: 'LIVE', metadata: { width: 4 } });

  expect(store.read(PROJECTS.main, 'companies/7')?.albums).toEqual([
    { id: 'from' },
    {
      id: 'to',
      imageCount: 1,
      flaggedImageCount: 0,
      thumbnail: 'a.jpg',
      thumbnailMetadata: { rotation: 90, width: 4 },
    },
  ]);
});
