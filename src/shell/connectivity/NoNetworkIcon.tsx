import Svg, { Path, type SvgProps } from 'react-native-svg';

const LIGHT_GREY = '#DADADA';
const RED = '#EB1F40';

/** The arcs of a wireless signal above a cross. */
export function NoNetworkIcon(props: Pick<SvgProps, 'width' | 'height' | 'style' | 'testID'>) {
  return (
    <Svg width={73} height={60} viewBox="0 0 73 60" fill="none" {...props}>
      {[
        'M3 17.5A48 48 0 0 1 70 17.5',
        'M13 28A33.5 33.5 0 0 1 60 28',
        'M23 38.5A19 19 0 0 1 50 38.5',
      ].map(arc => (
        <Path key={arc} d={arc} stroke={LIGHT_GREY} strokeWidth={6} strokeLinecap="round" />
      ))}
      <Path
        d="M31.5 45.5L41.5 55.5M41.5 45.5L31.5 55.5"
        stroke={RED}
        strokeWidth={4}
        strokeLinecap="round"
      />
    </Svg>
  );
}
