import type { AlbumDetails, Image } from '@/schemas';

export const idsOf = (records: { id: string }[]) => records.map(({ id }) => id);

/** Records that the order doesn't name come first, as they stand. */
export function sortAccordingToOrderArray<T extends { id: string }>(records: T[], order: string[]) {
  const positions = new Map(order.map((id, position) => [id, position] as const).toReversed());
  const positionOf = ({ id }: T) => positions.get(id) ?? -1;
  return [...records].sort((one, other) => positionOf(one) - positionOf(other));
}

/** The member's order, then the records that were added while they dragged. */
export const mergeOrder = (given: string[], stored: string[]) => [
  ...new Set([...given, ...stored]),
];

export const sortedAlbums = (company?: {
  albums?: AlbumDetails[] | null;
  albumsOrder?: string[] | null;
}) => sortAccordingToOrderArray(company?.albums ?? [], company?.albumsOrder ?? []);

const splitEvery = <T>(list: T[], size: number) =>
  Array.from({ length: Math.ceil(list.length / size) }, (_, group) =>
    list.slice(group * size, (group + 1) * size),
  );

enum ALBUM_ITEM_TYPE {
  ADD_TYPE = 'ADD_TYPE',
  ITEM_TYPE = 'ITEM_TYPE',
}

type AlbumListRow =
  | { type: ALBUM_ITEM_TYPE.ADD_TYPE; album?: undefined }
  | { type: ALBUM_ITEM_TYPE.ITEM_TYPE; album: AlbumDetails };

export function buildPhotoAlbumsData(albums: AlbumDetails[], isSelectMode: boolean) {
  const rows = albums.map((album): AlbumListRow => ({ type: ALBUM_ITEM_TYPE.ITEM_TYPE, album }));
  const addRow: AlbumListRow = { type: ALBUM_ITEM_TYPE.ADD_TYPE };
  return isSelectMode ? rows : [addRow, ...rows];
}

export enum IMAGE_ROW_ITEM_TYPE {
  ADD_IMAGE_ROW_TYPE = 'ADD_IMAGE_ROW_TYPE',
  ITEM_ROW_TYPE = 'ITEM_ROW_TYPE',
}

interface ImageListRow {
  type: IMAGE_ROW_ITEM_TYPE;
  images: Image[];
}

/** The row for adding photos, then the tiles. An empty album has no rows. */
export function buildImagesListData(columns: number, items: Image[]): ImageListRow[] {
  if (items.length === 0) return [];
  const type = IMAGE_ROW_ITEM_TYPE.ITEM_ROW_TYPE;
  return [
    { type: IMAGE_ROW_ITEM_TYPE.ADD_IMAGE_ROW_TYPE, images: [] },
    ...splitEvery(items, columns).map(images => ({ type, images })),
  ];
}
