/*
 * Lets an album's title and description be edited in the shared AlbumForm. The outer component
 * takes albumId from the route; the inner one reads that album through usePhotoAlbums, gives the
 * form its two texts and writes back what the form reports as touched. A successful save leads to
 * the album's screen.
 */
import { createTestIds } from '@bwk/style';
import { useRoute } from '@react-navigation/native';
import { Loader } from '@/components';
import { ALBUM_SCREEN, HOOK_STATE, type ScreenRoute } from '@/config';
import { useLeaveFor } from '@/navigation';
import { usePhotoAlbums } from '../data/usePhotoAlbums';
import { NoAlbum } from '../parts/NoAlbum';
import { showError, showSuccess } from '../parts/toasts';
import { AlbumForm, AlbumFormPage } from './AlbumForm';

const testIds = createTestIds('edit-album-screen', {
  TITLE_INPUT: 'title-input',
  DESCRIPTION_INPUT: 'description-input',
  SUBMIT: 'save',
});

export function EditAlbum() {
  const { albumId } = useRoute<ScreenRoute<'Edit album'>>().params;
  // The key remounts the page for another albumId, so no form state passes from one album to the
  // next.
  return <EditAlbumPage key={albumId} albumId={albumId} />;
}

function EditAlbumPage({ albumId }: { albumId: string }) {
  const { albumData, hookState, editPhotoAlbum } = usePhotoAlbums(albumId);
  const leaveFor = useLeaveFor('popTo');

  // Past this line albumData is set, so the form mounts with the stored texts.
  if (!albumData) return hookState === HOOK_STATE.LOADING ? <Loader /> : <NoAlbum />;
  const { title, description } = albumData;

  return (
    <AlbumFormPage>
      <AlbumForm
        record={{ title, description }}
        submitLabel="Save"
        onSave={(_, touched) => editPhotoAlbum(albumId, touched)}
        onSaved={() => {
          leaveFor(ALBUM_SCREEN, { albumId });
          showSuccess('Album details edited');
        }}
        onFailed={() => showError('Could not save')}
        screenName="edit_album"
        testIds={testIds}
      />
    </AlbumFormPage>
  );
}
