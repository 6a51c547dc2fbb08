import { ALBUM_SCREEN, CREATE_ALBUM_SCREEN, EDIT_ALBUM_SCREEN, PHOTOS_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { lazyScreen } from '@/navigation';

const navGroup = 'photos';

export const photosRoutes: RouteItem[] = [
  {
    key: 'photos',
    name: PHOTOS_SCREEN,
    component: lazyScreen(async () => (await import('./Albums/Photos')).Photos),
    path: 'photos',
    navGroup,
    iconName: 'camera',
    options: { headerShown: false },
  },
  {
    key: 'photos_album',
    name: ALBUM_SCREEN,
    component: lazyScreen(async () => (await import('./Album/AlbumOverview')).AlbumOverview),
    path: 'photos/albums/:albumId',
    navGroup,
    options: { headerShown: false },
  },
  {
    key: 'photos_album_create',
    name: CREATE_ALBUM_SCREEN,
    component: lazyScreen(async () => (await import('./AlbumForm/CreateAlbum')).CreateAlbum),
    path: 'photos/albums/create',
    navGroup,
    options: { title: 'New album' },
  },
  {
    key: 'photos_album_edit',
    name: EDIT_ALBUM_SCREEN,
    component: lazyScreen(async () => (await import('./AlbumForm/EditAlbum')).EditAlbum),
    path: 'photos/albums/edit/:albumId',
    navGroup,
    options: { title: 'Edit details' },
  },
];
