/*
 * Sets the ring text along a path, centred on its halfway point; it must be rendered inside an
 * `Svg` that defines the id "circle", and `dy` shifts the text off the line.
 */
import { palette } from '@bwk/style';
import { Text, TextPath } from 'react-native-svg';
import { BRINDLEWICK_LABS_TEXT } from './texts';

interface TextCircleProps {
  fontSize: number;
  letterSpacing: number;
  dy: number;
}

/** The text of one ring, along the shape named "circle". */
export const TextCircle = ({ dy, ...font }: TextCircleProps) => (
  <Text
    {...font}
    dy={dy}
    textAnchor="middle"
    fontFamily="openSans_bold"
    fontWeight="bolder"
    fill={palette.tessal.tokenColorBlueEight}
    fillOpacity={0.1}
  >
    <TextPath href="#circle" startOffset="50%">
      {BRINDLEWICK_LABS_TEXT}
    </TextPath>
  </Text>
);
