export { BulletList, type BulletSegment } from './BulletList';
