/*
 * Seeds a company's albums, makes image files to pick and finds the albums on the screen.
 * `setAlbums` derives each album's document and its summary on the company from the same items, so
 * that the counts, thumbnails and orders agree.
 */
import type { Page } from '@playwright/test';
import jpeg from 'jpeg-js';
import type { Fields } from '../local/firestore/values';
import type { Member } from './member';

/**
 * `photo` picks by the id's last character: "a" has code 97, and 97 % 5 = 2 gives "basin". The id
 * must not be empty, or no picture is found.
 */
const PICTURES = ['bath', 'shower', 'basin', 'boiler', 'radiator'];

export const albumPath = (member: Member, albumId: string) =>
  `companies/${member.companyId}/albums/${albumId}`;

/** A published photo, unless the fields say otherwise. */
export const photo = (id: string, fields: Fields = {}): Fields => ({
  id,
  type: 'PHOTO',
  status: 'LIVE',
  url: `http://localhost:28480/images/seeds/${PICTURES[id.charCodeAt(id.length - 1) % PICTURES.length]}.svg`,
  metadata: { width: 1600, height: 1200 },
  dateCreated: new Date(),
  ...fields,
});

/** The company's albums, each with its id as its title. */
export async function setAlbums(member: Member, albums: Record<string, Fields[]>) {
  const summaries = [];
  for (const [id, items] of Object.entries(albums)) {
    const texts = { id, title: id, description: 'Recent work' };
    await member.write(albumPath(member, id), {
      ...texts,
      dateCreated: new Date(),
      dateModified: new Date(),
      items,
      itemsOrder: items.map(item => item.id),
    });
    // An album without items gets a count of 0 and a null thumbnail.
    summaries.push({ ...texts, imageCount: items.length, thumbnail: items[0]?.url ?? null });
  }
  await member.write(`companies/${member.companyId}`, {
    albums: summaries,
    albumsOrder: Object.keys(albums),
  });
}

/** A file to pick: a small JPEG, padded to the size if one is given. */
export function jpegFile(name: string, bytes = 0) {
  // Four bytes a pixel make 12,288, all of them 140. Below, `concat` fills up with zeros after the
  // image's end; the larger of the two lengths is taken, so a small `bytes` never cuts the image
  // short.
  const { data } = jpeg.encode({ width: 64, height: 48, data: Buffer.alloc(64 * 48 * 4, 140) });
  return {
    name,
    mimeType: 'image/jpeg',
    buffer: Buffer.concat([data], Math.max(bytes, data.length)),
  };
}

export const tiles = (page: Page) => page.getByTestId(/^album-image-list-item-/);

export const albumTile = (page: Page, title: string) =>
  page.getByTestId('albums-list-item').filter({ hasText: title });
