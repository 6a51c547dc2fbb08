export { files } from './files';
export { DownloadError, type LocalFile } from './files.types';
