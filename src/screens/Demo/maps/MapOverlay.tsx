import { useEffect, useState } from 'react';
import { Layer, type RegionClick, Source, useMap } from './mapView';

const REGIONS_LAYER = 'admin-1-fill';
const regions = { source: 'country-boundaries', 'source-layer': 'country_boundaries' };

/** Fills the region that was clicked; a second click clears it. */
export function MapOverlay() {
  const { current: map } = useMap();
  const [selectedId, setSelectedId] = useState<string>();

  useEffect(() => {
    const view = map?.getMap();
    const selectRegion = ({ features }: RegionClick) => {
      const id = features?.[0]?.properties?.mapbox_id ?? 'default_value';
      setSelectedId(selected => (selected === id ? undefined : id));
    };
    view?.on('click', REGIONS_LAYER, selectRegion);
    return () => view?.off('click', REGIONS_LAYER, selectRegion);
  }, [map]);

  return (
    <Source
      id="admin-1"
      type="vector"
      url="mapbox://mapbox.country-boundaries-v1"
      promoteId="mapbox_id"
    >
      <Layer
        {...regions}
        id={REGIONS_LAYER}
        type="fill"
        paint={{ 'fill-color': '#fff', 'fill-opacity': 1 }}
      />
      <Layer
        {...regions}
        id="admin-1-fill-highlighted"
        type="fill"
        paint={{ 'fill-color': '#0058a2', 'fill-opacity': 1 }}
        filter={['in', 'mapbox_id', selectedId ?? 'unselected']}
      />
      <Layer
        {...regions}
        id="admin-1-line"
        type="line"
        paint={{ 'line-color': '#171717', 'line-opacity': 1 }}
      />
    </Source>
  );
}
