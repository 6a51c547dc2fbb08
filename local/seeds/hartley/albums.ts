import { subMonths } from 'date-fns';
import { STORAGE_BUCKET } from '../../addresses';
import type { Local } from '../../local';
import { imageUrl } from '../../pages/images';
import { PICTURES } from './pictures';
import { putter } from './putter';

export const ALBUMS = [
  {
    id: 'album-bathrooms',
    title: 'Bathrooms',
    description: 'From first fix to the last tile',
    pictures: ['bath', 'shower', 'basin'],
  },
  {
    id: 'album-heating',
    title: 'Boilers and heating',
    description: '',
    pictures: ['boiler', 'radiator'],
  },
];

const pathOf = (picture: string) => `seeds/${picture}.svg`;

export const pictureUrl = ({ origin }: Local, picture: string) => imageUrl(origin, pathOf(picture));

export function plantAlbums(local: Local) {
  const put = putter(local);
  const now = new Date();
  for (const [name, svg] of Object.entries(PICTURES)) {
    local.storage.put(STORAGE_BUCKET, pathOf(name), {
      data: Buffer.from(svg),
      contentType: 'image/svg+xml',
    });
  }
  for (const { id, title, description, pictures } of ALBUMS) {
    put(`albums/${id}`, {
      id,
      title,
      description,
      dateCreated: subMonths(now, 20),
      dateModified: subMonths(now, 2),
      lastPhotoUploadedDate: subMonths(now, 2),
      itemsOrder: pictures,
      items: pictures.map((name, index) => ({
        id: name,
        type: 'PHOTO',
        status: 'LIVE',
        url: pictureUrl(local, name),
        metadata: { width: 800, height: 600 },
        dateCreated: subMonths(now, 2 + index),
      })),
    });
  }
}
