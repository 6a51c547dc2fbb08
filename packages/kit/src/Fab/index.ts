export { Fab } from './Fab';
