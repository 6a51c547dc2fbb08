/*
 * Draws the welcome picture as one SVG in a space of 320 by 568: the tradesperson, clipped to a
 * rectangle, and over it a large blue ellipse. The caller switches either part on and chooses how
 * the drawing fits its box.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, {
  ClipPath,
  Defs,
  Ellipse,
  G,
  LinearGradient,
  Path,
  Rect,
  Stop,
  type SvgProps,
} from 'react-native-svg';
import { TRADER_GRADIENT, traderPaths } from './traderPaths';

/**
 * Both flags count as false when left out, so without them the SVG is empty.
 */
interface WelcomeHeroProps {
  style?: StyleProp<ViewStyle>;
  preserveAspectRatio?: SvgProps['preserveAspectRatio'];
  isEllipseVisible?: boolean;
  isTraderVisible?: boolean;
}

export function WelcomeHero({
  style,
  preserveAspectRatio,
  isEllipseVisible,
  isTraderVisible,
}: WelcomeHeroProps) {
  // The ellipse's top lies at 847 - 450 = 397, so in a view 568 high only its upper curve shows,
  // as the ground. It comes last and therefore covers the figure's lower end. The gradient takes
  // its id from the constant that traderPaths exports, which keeps the two in step.
  return (
    <Svg viewBox="0 0 320 568" preserveAspectRatio={preserveAspectRatio} style={style}>
      {isTraderVisible && (
        <>
          <Defs>
            <ClipPath id="trader">
              <Rect x={50} y={150} width={838.929} height={470.564} />
            </ClipPath>
            <LinearGradient
              id={TRADER_GRADIENT}
              gradientUnits="userSpaceOnUse"
              x1={177}
              y1={580}
              x2={441.117}
              y2={160.148}
            >
              <Stop stopColor="#BFD5EB" stopOpacity={0} />
              <Stop offset={1} stopColor="#BFD5EB" />
            </LinearGradient>
          </Defs>
          <G clipPath="url(#trader)">
            {traderPaths.map(([fill, outline]) => (
              <Path key={outline} fill={fill} d={outline} />
            ))}
          </G>
        </>
      )}
      {isEllipseVisible && <Ellipse cx={234} cy={847} rx={1302} ry={450} fill="#00427A" />}
    </Svg>
  );
}
