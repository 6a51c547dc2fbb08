import { Image, type ImageProps } from 'react-native';

interface AspectRatioImageProps extends ImageProps {
  /** Width to height. */
  aspectRatio: number;
  /** The side that follows the other one. */
  dimensionToCalculate?: 'height' | 'width';
}

export const AspectRatioImage = ({
  aspectRatio,
  dimensionToCalculate = 'height',
  style,
  ...image
}: AspectRatioImageProps) => (
  <Image
    {...image}
    style={[
      // A bundled picture brings its own size, which a browser keeps unless it is overridden.
      dimensionToCalculate === 'height'
        ? { width: '100%', height: 'auto' }
        : { width: 'auto', height: '100%' },
      { aspectRatio },
      style,
    ]}
  />
);
