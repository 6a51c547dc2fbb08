import type { StyleProp, TextStyle } from 'react-native';
import { Typography } from '../Typography/Typography';

export type FileNameProps = { name: string; style?: StyleProp<TextStyle> };

/** On one line. A long name loses its middle, so that its start and its extension stay. */
export const FileName = ({ name, style }: FileNameProps) => (
  <Typography style={style} numberOfLines={1} ellipsizeMode="middle">
    {name}
  </Typography>
);
