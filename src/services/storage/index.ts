export { bytesToSize, generateValidationRulesString } from './fileTexts';
export {
  CAMERA_PERMISSIONS_DENIED_MODAL,
  createFileValidator,
  DOC_UPLOAD_ERRORS,
  DOC_UPLOAD_STRINGS,
  type FileGuard,
  FileValidationError,
  hasUriGuard,
  isCorrectSizeGuard,
  isSupportedTypeGuard,
} from './fileValidation';

export { fileToImagePicked, pickImages } from './imageLibrary';
export { measureFile } from './localFile';
export {
  type NormalisedDocument,
  normaliseDocument,
  type PickedAsset,
} from './pickedAsset';
export { type PickedImage, SUPPORTED_IMAGE_FORMATS } from './pickedImage';
export {
  CameraAccess,
  pickDocument,
  pickImage,
  pickMedia,
  requestCameraAccess,
  takePhoto,
} from './pickers';
export { uploadStateMapToAccreditations, withStoredFields } from './proof';
export {
  deleteFile,
  getDownloadURL,
  type UploadConfig,
  type UploadProgress,
  uploadFile,
} from './storage';
export * from './uploadHooks';
export {
  type SuccessEntry,
  type UploadEntry,
  UploadService,
  type UploadState,
} from './uploadService';
export {
  accreditationsUploadService,
  profileUploadService,
} from './uploadServices';
