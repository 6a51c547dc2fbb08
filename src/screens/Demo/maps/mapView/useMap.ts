export interface RegionClick {
  features?: { properties?: { mapbox_id?: string } }[];
}

type RegionListener = (click: RegionClick) => void;

interface MapHandle {
  getMap(): {
    on(event: 'click', layerId: string, listener: RegionListener): void;
    off(event: 'click', layerId: string, listener: RegionListener): void;
  };
}

/** The map around the caller; none exists while `MapView` draws only a text. */
export const useMap = (): { current?: MapHandle } => ({});
