import { createTestIds } from '@bwk/style';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { Loader } from '@/components';
import { HOOK_STATE } from '@/config';
import type { AlbumTexts } from '../data/albumOperations';
import { usePhotoAlbums } from '../data/usePhotoAlbums';
import { NoAlbum } from '../parts/NoAlbum';
import { showError, showSuccess, succeeds } from '../parts/toasts';
import { AlbumForm, AlbumFormPage } from './AlbumForm';
import { useLeaveForAlbum } from './useLeaveForAlbum';

const testIds = createTestIds('edit-album-screen', {
  TITLE_INPUT: 'title-input',
  DESCRIPTION_INPUT: 'description-input',
  SUBMIT: 'save',
});

/** A link names only the album. */
type Params = { albumId: string } & Partial<AlbumTexts>;

export function EditAlbum() {
  const { albumId, title, description } = useRoute<RouteProp<{ edit: Params }>>().params;
  const given =
    title === undefined || description === undefined ? undefined : { title, description };
  const { albumData, hookState, editPhotoAlbum } = usePhotoAlbums(given ? undefined : albumId);
  const openAlbum = useLeaveForAlbum('popTo');

  async function handleEditAlbum(texts: AlbumTexts) {
    if (await succeeds(editPhotoAlbum(albumId, texts))) {
      openAlbum(albumId);
      showSuccess('Album details edited');
    } else showError('Could not save');
  }

  const initial = given ?? albumData;
  if (!initial) return hookState === HOOK_STATE.LOADING ? <Loader /> : <NoAlbum />;

  return (
    <AlbumFormPage>
      <AlbumForm
        key={albumId}
        initial={initial}
        submitLabel="Save"
        onSubmit={handleEditAlbum}
        testIds={testIds}
      />
    </AlbumFormPage>
  );
}
