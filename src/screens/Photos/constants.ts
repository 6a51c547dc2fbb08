export const ALBUM_TITLE_MAX_LENGTH = 250;
export const ALBUM_DESCRIPTION_MAX_LENGTH = 400;
export const MAX_AMOUNT_OF_IMAGES_TO_UPLOAD_AT_ONCE = 100;
export const MAX_ALBUM_SIZE = 1000;

export const PHOTOS_CONTAINER_MAX_WIDTH_STYLES = {
  width: '100%',
  maxWidth: 496,
  alignSelf: 'center',
} as const;

export const PHOTOS_TOAST = {
  UPLOAD_ERROR: 'Could not select images, try again',
  UPLOAD_MAX_AMOUNT: `Selected too many images. Only first ${MAX_AMOUNT_OF_IMAGES_TO_UPLOAD_AT_ONCE} have been selected`,
  UPLOADING_IMAGES_STOPPED: 'Photo upload stopped',
  DELETE_ITEM_ERROR: 'Unable to delete item. Please retry',
};

/** Ends in a blank: the confirmation goes on with its question. */
export const deleteWarning = (what: string) =>
  `You're about to permanently delete ${what} from your Brindlewick profile. `;
