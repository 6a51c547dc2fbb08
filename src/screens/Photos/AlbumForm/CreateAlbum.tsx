import { Icon, Modal, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { ALBUM_SCREEN } from '@/config';
import type { AlbumTexts } from '../data/albumOperations';
import { drawId } from '../data/useAddItem';
import { usePhotoAlbums } from '../data/usePhotoAlbums';
import { showError, showSuccess, succeeds } from '../parts/toasts';
import { AlbumForm, AlbumFormPage } from './AlbumForm';
import { useLeaveForAlbum } from './useLeaveForAlbum';

const testIds = createTestIds('create-album-screen', {
  TITLE_INPUT: 'title-input',
  DESCRIPTION_INPUT: 'description-input',
  SUBMIT: 'submit-button',
});

function CreateAlbumForm({ onCreated }: { onCreated: (albumId: string) => void }) {
  const { createPhotoAlbum } = usePhotoAlbums();
  // Drawn once: an attempt that seemed to fail may still arrive.
  const [albumId] = useState(drawId);

  async function handleCreateAlbum(texts: AlbumTexts) {
    if (await succeeds(createPhotoAlbum(albumId, texts))) {
      onCreated(albumId);
      showSuccess('New album created');
    } else showError('Could not create an album');
  }

  return <AlbumForm submitLabel="Create album" onSubmit={handleCreateAlbum} testIds={testIds} />;
}

export function CreateAlbum() {
  const openAlbum = useLeaveForAlbum('replace');

  return (
    <AlbumFormPage>
      <CreateAlbumForm onCreated={openAlbum} />
    </AlbumFormPage>
  );
}

/** The same form over the albums, for wide windows. */
export function CreateAlbumWeb({ hideModal }: { hideModal: () => void }) {
  const navigation = useNavigation();

  function openAlbum(albumId: string) {
    hideModal();
    if (navigation.isFocused()) navigation.navigate(ALBUM_SCREEN, { albumId });
  }

  return (
    <Modal visible onBack={hideModal} style={styles.modal} testID="create-album-web">
      <View style={styles.header}>
        <Typography use="header">Create new album</Typography>
        <Pressable role="button" aria-label="Close" onPress={hideModal} style={styles.close}>
          <Icon name="cross" size={16} />
        </Pressable>
      </View>
      <CreateAlbumForm onCreated={openAlbum} />
    </Modal>
  );
}

const styles = createTessalStyles(() => ({
  modal: { width: 400, alignSelf: 'center', alignItems: 'stretch' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 18,
  },
  close: { width: 36, height: 44, alignItems: 'flex-end', justifyContent: 'center' },
}));
