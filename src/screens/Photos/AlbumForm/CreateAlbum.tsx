import { Icon, Modal, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { type Ref, useRef, useState } from 'react';
import { Pressable, View } from 'react-native';
import { type LeaveGuard, showFailureToast } from '@/components';
import { ALBUM_SCREEN } from '@/config';
import { useLeaveFor, useOnceInFront } from '@/navigation';
import type { AlbumTexts } from '../data/albumOperations';
import { drawId } from '../data/useAddItem';
import { usePhotoAlbums } from '../data/usePhotoAlbums';
import { showError, showSuccess } from '../parts/toasts';
import { AlbumForm, AlbumFormPage } from './AlbumForm';

const testIds = createTestIds('create-album-screen', {
  TITLE_INPUT: 'title-input',
  DESCRIPTION_INPUT: 'description-input',
  SUBMIT: 'submit-button',
});

const NO_TEXTS: AlbumTexts = { title: '', description: '' };

interface CreateAlbumFormProps {
  onCreated: (albumId: string) => void;
  leaveGuard?: Ref<LeaveGuard>;
}

function CreateAlbumForm({ onCreated, leaveGuard }: CreateAlbumFormProps) {
  const { createPhotoAlbum, discardPhotoAlbum } = usePhotoAlbums();
  const [albumId] = useState(drawId);
  const [hasFailed, setHasFailed] = useState(false);

  return (
    <AlbumForm
      record={NO_TEXTS}
      submitLabel="Create album"
      onSave={texts => createPhotoAlbum(albumId, texts)}
      onSaved={() => {
        setHasFailed(false);
        onCreated(albumId);
        showSuccess('New album created');
      }}
      onFailed={() => {
        setHasFailed(true);
        showError('Could not create an album');
      }}
      onDiscard={() => hasFailed && discardPhotoAlbum(albumId).catch(showFailureToast)}
      leaveGuard={leaveGuard}
      screenName="create_album"
      testIds={testIds}
    />
  );
}

export function CreateAlbum() {
  const leaveFor = useLeaveFor();

  return (
    <AlbumFormPage>
      <CreateAlbumForm onCreated={albumId => leaveFor(ALBUM_SCREEN, { albumId })} />
    </AlbumFormPage>
  );
}

/** The same form over the albums, for wide windows. */
export function CreateAlbumWeb({ hideModal }: { hideModal: () => void }) {
  const navigation = useNavigation();
  const onceInFront = useOnceInFront();
  const leaveGuard = useRef<LeaveGuard>(null);
  const isClosed = useRef(false);

  const close = () =>
    leaveGuard.current?.askBefore(() => {
      isClosed.current = true;
      hideModal();
    });

  const openAlbum = (albumId: string) =>
    onceInFront(() => {
      hideModal();
      // The member may have closed the form while the album was being made.
      if (!isClosed.current) navigation.navigate(ALBUM_SCREEN, { albumId });
    });

  return (
    <Modal visible onBack={close} style={styles.modal} testID="create-album-web">
      <View style={styles.header}>
        <Typography use="header">Create new album</Typography>
        <Pressable role="button" aria-label="Close" onPress={close} style={styles.close}>
          <Icon name="cross" size={16} />
        </Pressable>
      </View>
      <CreateAlbumForm onCreated={openAlbum} leaveGuard={leaveGuard} />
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
