import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

interface MapViewProps {
  longitude: number;
  latitude: number;
  zoom: number;
  scaleControl?: boolean;
  geolocateControl?: boolean;
  interactive?: boolean;
  attributionControl?: boolean;
  scrollZoom?: boolean;
  reuseMaps?: boolean;
  cursor?: string;
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
}

/** Stands where a map will be; it draws neither the controls nor the children. */
export const MapView = ({ longitude, latitude, zoom, style }: MapViewProps) => (
  <Typography use="bodySMRegular" style={[styles.text, style]}>
    {`A map with longitude ${longitude} & latitude ${latitude}, zoomed to ${zoom}, will be here.`}
  </Typography>
);

const styles = createTessalStyles(({ palette }) => ({
  text: { color: palette.tessal.tokenColorDarkGrey },
}));
