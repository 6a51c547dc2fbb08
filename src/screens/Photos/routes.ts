import { ALBUM_SCREEN, CREATE_ALBUM_SCREEN, EDIT_ALBUM_SCREEN, PHOTOS_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

const component = NotInThisVersion;
const navGroup = 'photos';

export const photosRoutes: RouteItem[] = [
  {
    key: 'photos',
    name: PHOTOS_SCREEN,
    component,
    path: 'photos',
    navGroup,
    iconName: 'camera',
    options: { headerShown: false },
  },
  {
    key: 'photos_album',
    name: ALBUM_SCREEN,
    component,
    path: 'photos/albums/:albumId',
    navGroup,
    options: { headerShown: false },
  },
  {
    key: 'photos_album_create',
    name: CREATE_ALBUM_SCREEN,
    component,
    path: 'photos/albums/create',
    navGroup,
    options: { title: 'New album' },
  },
  {
    key: 'photos_album_edit',
    name: EDIT_ALBUM_SCREEN,
    component,
    path: 'photos/albums/edit/:albumId',
    navGroup,
    options: { title: 'Edit details' },
  },
];
