import { useRef, useState } from 'react';
import { showFailureToast, useSingleAction } from '@/components';
import type { AlbumDetails, Image, ImageTag } from '@/schemas';
import { createQueue } from '@/services/queue';
import { PHOTOS_TOAST } from '../constants';
import { usePhotos } from '../data/usePhotos';
import { showError, showSuccess, succeeds } from '../parts/toasts';
import { updateImageRotation } from '../rules/items';

/** Time for the keyboard to go, which would cover the toast. */
const CAPTION_TOAST_DELAY = 500;

/** What the member has opened. A sheet and caption mode concern one item, and go when it goes. */
type Task = 'tags' | 'caption' | 'delete' | 'chooseAlbum' | 'confirmMove';

/** A tag shows from the tap on, until it is written and the item's stored one has changed. */
interface ChosenTag {
  imageId: string;
  tag: ImageTag;
  replaces?: ImageTag;
  isWritten?: boolean;
}

export type ImageViewState = ReturnType<typeof useImageView>;

/** The item on show and what is done to it. It follows the item, wherever the list moves it. */
export function useImageView(albumId: string, storedImages: Image[], initialImageId: string) {
  const photos = usePhotos(albumId);
  const [task, setTask] = useState<Task>();
  const [editedCaption, showCaption] = useState('');
  const typedCaption = useRef('');
  const [albumToMoveTo, setAlbumToMoveTo] = useState<AlbumDetails>();
  const [chosenTag, setChosenTag] = useState<ChosenTag>();
  const [enqueueTag] = useState(createQueue);
  const [rotationsUnderWay, setRotationsUnderWay] = useState(0);

  // A deletion may be confirmed a moment before the album arrives without the item.
  const [removedIds, setRemovedIds] = useState<string[]>([]);
  const images = storedImages.filter(({ id }) => !removedIds.includes(id));

  const [place, setPlace] = useState({ id: initialImageId, index: 0 });
  const found = images.findIndex(({ id }) => id === place.id);
  const index = found >= 0 ? found : Math.min(place.index, images.length - 1);
  const image = images[index];
  if (image && (image.id !== place.id || index !== place.index)) {
    setPlace({ id: image.id, index });
    if (found < 0 && task !== 'tags') setTask(undefined);
  }

  if (
    chosenTag?.isWritten &&
    images.find(({ id }) => id === chosenTag.imageId)?.label !== chosenTag.replaces
  ) {
    setChosenTag(undefined);
  }

  function setEditedCaption(text: string) {
    typedCaption.current = text;
    showCaption(text);
  }

  /** A sheet also reports its closing when another has taken its place. */
  const end = (ended: Task) => setTask(open => (open === ended ? undefined : open));

  function showRemoved({ id }: Image, successText: string) {
    setRemovedIds(ids => [...ids, id]);
    showSuccess(successText);
  }

  const [handleDelete, isDeleting] = useSingleAction(async () => {
    // A sheet that is sliding away may still be pressed.
    if (!image || task !== 'delete') return;
    if (await succeeds(photos.deleteImagesFromAlbum([image]))) showRemoved(image, 'Item deleted');
    else showError(PHOTOS_TOAST.DELETE_ITEM_ERROR);
    end('delete');
  });

  const [handleMove, isMoving] = useSingleAction(async () => {
    if (!image || !albumToMoveTo || task !== 'confirmMove') return;
    if (!(await succeeds(photos.moveImageTo(image, albumToMoveTo.id)))) {
      return showError('an error occurred adding image to album');
    }
    showRemoved(image, 'Image moved!');
    end('confirmMove');
  });

  const [handleCaptionSave, isSavingCaption] = useSingleAction(async () => {
    if (!image) return;
    if (editedCaption === image.description) return end('caption');
    if (!(await succeeds(photos.editPhotoCaption(image.id, editedCaption)))) {
      return showError('Unable to update caption. Please retry');
    }
    // What was typed during the save isn't stored yet.
    if (typedCaption.current === editedCaption) end('caption');
    setTimeout(() => showSuccess('Caption updated!'), CAPTION_TOAST_DELAY);
  });

  async function handleRotatePress() {
    if (!image) return;
    setRotationsUnderWay(count => count + 1);
    const rotation = updateImageRotation(image.metadata?.rotation);
    if (!(await succeeds(photos.rotateImage(image.id, rotation)))) {
      showError('Unable to rotate photo. Please retry');
    }
    setRotationsUnderWay(count => count - 1);
  }

  async function handleSelectTag(tag: ImageTag) {
    if (!image) return;
    const choice = { imageId: image.id, tag, replaces: image.label };
    setChosenTag(choice);
    // One after the other: on a poor signal an earlier tap could arrive last, and win.
    const isWritten = await succeeds(enqueueTag(() => photos.setPhotoTag(image.id, tag)));
    const outcome = isWritten ? { ...choice, isWritten } : undefined;
    setChosenTag(latest => (latest === choice ? outcome : latest));
    if (!isWritten) showFailureToast();
  }

  return {
    images,
    index,
    image,
    showIndex(wanted: number) {
      const next = images[wanted];
      if (next) setPlace({ id: next.id, index: wanted });
    },
    task,
    begin: setTask,
    end,
    isRequestLoading: isDeleting || isMoving || isSavingCaption || rotationsUnderWay > 0,
    activeTag: chosenTag && chosenTag.imageId === image?.id ? chosenTag.tag : image?.label,
    handleSelectTag,
    editedCaption,
    setEditedCaption,
    handleCaptionPress() {
      setEditedCaption(image?.description ?? '');
      setTask('caption');
    },
    handleCaptionSave,
    handleRotatePress,
    handleDelete,
    albumToMoveTo,
    handleAlbumMoveSelect(album: AlbumDetails) {
      setAlbumToMoveTo(album);
      setTask(open => (open === 'chooseAlbum' ? 'confirmMove' : open));
    },
    handleMove,
  };
}
