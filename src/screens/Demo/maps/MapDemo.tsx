import { createTessalStyles } from '@bwk/style';
import { View } from 'react-native';
import { mapCentre } from './mapCentre';
import { MapView } from './mapView';

export const MapDemo = () => (
  <View style={styles.page}>
    <MapView {...mapCentre} zoom={8} scaleControl geolocateControl style={styles.map} />
    <MapView {...mapCentre} zoom={11} interactive style={styles.map} />
    <MapView
      {...mapCentre}
      zoom={14}
      attributionControl
      interactive
      scrollZoom
      style={[styles.map, styles.narrowMap]}
    />
    <MapView
      {...mapCentre}
      zoom={16}
      attributionControl
      interactive
      scrollZoom
      geolocateControl
      scaleControl
      style={styles.map}
    />
  </View>
);

const styles = createTessalStyles(({ palette, spacing }) => ({
  page: { flex: 1, backgroundColor: palette.tessal.tokenColorPrimaryWhite },
  map: { flex: 1, width: '100%', padding: spacing(2) },
  narrowMap: { width: '50%', alignSelf: 'center' },
}));
