/*
 * Builds three photo albums from one table and plants them in two forms. plantAlbums puts the
 * drawings in storage and writes a document for each album, while albumSummaries gives the shorter
 * form that the company's document carries. Both go through albumsOf, so titles, order and photos
 * agree. An item's name is its photo id and also its key in PICTURES, and pathOf turns it into
 * both the stored path and the URL.
 */
import { subDays, subMonths } from 'date-fns';
import { STORAGE_BUCKET } from '../../addresses';
import { summaryOf } from '../../backEnd/albums';
import type { Fields } from '../../firestore/store';
import type { Local } from '../../local';
import { imageUrl } from '../../pages/images';
import { PHOTO_SIZE } from './drawing';
import { PICTURES } from './pictures';
import { putter } from './putter';

/** The items by their pictures' names. */
const ALBUMS: { id: string; title: string; description: string; items: Record<string, Fields> }[] =
  [
    {
      id: 'album-bathrooms',
      title: 'Bathrooms',
      description: 'From first fix to the last tile',
      items: {
        bath: { label: 'AFTER', description: 'Freestanding bath in Clifton' },
        oldBath: {
          label: 'BEFORE',
          description:
            'The same room as we found it: a suite from the seventies, cracked tiles and a slow leak under the floor.',
        },
        firstFix: { label: 'DURING', description: 'Back to the studs for first fix' },
        shower: { description: 'Walk-in shower with a rain head' },
        basin: {},
        cloakroom: {},
        towelRail: {},
      },
    },
    {
      id: 'album-heating',
      title: 'Boilers and heating',
      description: 'New boilers, cylinders and radiators across Bristol',
      items: {
        boiler: { description: 'Combi swap, done in a day' },
        radiator: {},
        underfloor: { label: 'DURING' },
        cylinder: {},
      },
    },
    {
      id: 'album-repairs',
      title: 'Pipework and repairs',
      description: 'The work that nobody sees',
      items: { kitchenSink: {}, manifold: {}, outsideTap: { status: 'AI_FLAGGED' } },
    },
  ];

const pathOf = (picture: string) => `seeds/${picture}.svg`;

export const pictureUrl = ({ origin }: Local, picture: string) => imageUrl(origin, pathOf(picture));

/**
 * The first item of an album carries the date of the last upload and each later one is 9 days
 * older, so the seventh bathroom photo is 54 days older than the first. The table's fields are
 * spread last and win over the defaults, which is how one photo gets AI_FLAGGED in place of LIVE.
 */
function albumsOf(local: Local) {
  const now = new Date();
  const lastUpload = subMonths(now, 2);
  return ALBUMS.map(({ items, ...texts }) => ({
    ...texts,
    dateCreated: subMonths(now, 20),
    dateModified: lastUpload,
    lastPhotoUploadedDate: lastUpload,
    itemsOrder: Object.keys(items),
    items: Object.entries(items).map(([name, fields], index) => ({
      id: name,
      type: 'PHOTO',
      status: 'LIVE',
      url: pictureUrl(local, name),
      metadata: PHOTO_SIZE,
      dateCreated: subDays(lastUpload, 9 * index),
      ...fields,
    })),
  }));
}

/** What the company's own document holds of its albums. */
export const albumSummaries = (local: Local) => ({
  albums: albumsOf(local).map(album => {
    // The texts are picked by name so that the whole album is not copied into the company's
    // document; the rest comes from summaryOf.
    const { id, title, description } = album;
    return { id, title, description, ...summaryOf(album) };
  }),
  albumsOrder: ALBUMS.map(({ id }) => id),
});

export function plantAlbums(local: Local) {
  // Goes over all the pictures and not the albums' items, because the logo is in no album but its
  // URL needs a file too.
  for (const [name, svg] of Object.entries(PICTURES)) {
    local.storage.put(STORAGE_BUCKET, pathOf(name), {
      data: Buffer.from(svg),
      contentType: 'image/svg+xml',
    });
  }
  for (const album of albumsOf(local)) putter(local)(`albums/${album.id}`, album);
}
