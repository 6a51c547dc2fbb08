export { YouTubePreview } from './YouTubePreview';
