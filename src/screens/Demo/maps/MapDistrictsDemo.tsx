import { createTessalStyles } from '@bwk/style';
import { View } from 'react-native';
import { MapOverlay } from './MapOverlay';
import { mapCentre } from './mapCentre';
import { MapView } from './mapView';

export const MapDistrictsDemo = () => (
  <View style={styles.page}>
    <MapView
      {...mapCentre}
      zoom={3.5}
      reuseMaps
      attributionControl
      interactive
      scrollZoom
      geolocateControl
      scaleControl
      cursor="pointer"
      style={styles.map}
    >
      <MapOverlay />
    </MapView>
  </View>
);

const styles = createTessalStyles(({ palette, spacing }) => ({
  page: { flex: 1, backgroundColor: palette.tessal.tokenColorPrimaryWhite },
  map: { flex: 1, padding: spacing(2) },
}));
