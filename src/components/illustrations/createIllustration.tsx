/*
 * Builds SVG components from lists of fill colours and path outlines.
 */
import Svg, { Path, type SvgProps } from 'react-native-svg';

export type IllustrationProps = Pick<SvgProps, 'style' | 'testID' | 'width' | 'height'>;

type Shape = [fill: string, outline: string];

/** A drawing of flat shapes, the later ones on top. */
export function createIllustration(width: number, height: number, shapes: Shape[]) {
  // The props come last, so a caller's width or height replaces the default while the `viewBox`
  // stays and the drawing scales.
  return (props: IllustrationProps) => (
    <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`} fill="none" {...props}>
      {shapes.map(([fill, outline], index) => (
        <Path key={index} fill={fill} d={outline} />
      ))}
    </Svg>
  );
}
