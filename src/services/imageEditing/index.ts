export { type CropRectangle, cropImage } from './cropImage';
