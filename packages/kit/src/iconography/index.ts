export { iconFont } from './iconFont';
export * from './icons';
