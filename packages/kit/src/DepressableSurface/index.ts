export { DepressableSurface } from './DepressableSurface';
