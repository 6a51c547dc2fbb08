/*
 * Shows the platform's activity indicator in the primary blue, at size 40 by default.
 */
import { palette } from '@bwk/style';
import { ActivityIndicator } from 'react-native';

export const Spinner = ({ size = 40 }: { size?: number }) => (
  <ActivityIndicator size={size} color={palette.tessal.tokenColorPrimaryBlue} />
);
