export { Layer } from './Layer';
export { MapView } from './MapView';
export { Source } from './Source';
export { type RegionClick, useMap } from './useMap';
