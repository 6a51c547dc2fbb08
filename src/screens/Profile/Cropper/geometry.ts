import type { CropRectangle } from '@/services/imageEditing';

/** At the most, the guide shows this many pixels along the picture's shorter side. */
const MINIMUM_PIXELS = 4;

interface Point {
  x: number;
  y: number;
}

/**
 * At zoom 1 the picture is drawn as wide as the guide. Both share a centre, from which the picture's
 * is moved by an offset; that is in layout units and isn't zoomed.
 */
export interface Framing {
  /** Pixels. */
  image: { width: number; height: number };
  guideWidth: number;
  /** Width over height. */
  guideRatio: number;
}

function clamp(value: number, lowest: number, highest: number) {
  'worklet';
  return Math.min(Math.max(value, lowest), highest);
}

/** The smallest zoom at which the picture covers the guide. */
export function getScaleFloor({ image, guideRatio }: Framing) {
  'worklet';
  return Math.max(image.width / image.height / guideRatio, 1);
}

/** The zoom at which the picture comes to rest. The floor wins over the ceiling. */
export function settleScale(framing: Framing, scale: number) {
  'worklet';
  const ceiling = Math.ceil(Math.min(framing.image.width, framing.image.height) / MINIMUM_PIXELS);
  return Math.max(Math.min(scale, ceiling), getScaleFloor(framing));
}

/** Below zoom 1 the picture resists the fingers, and never shrinks past 0.6. */
export function resistShrinking(scale: number) {
  'worklet';
  return scale >= 1 ? scale : 0.6 + 0.4 * scale ** 3;
}

/** How much wider and taller than the guide the picture is drawn. */
function getPlay({ image, guideWidth, guideRatio }: Framing, scale: number): Point {
  'worklet';
  return {
    x: guideWidth * scale - guideWidth,
    y: Math.max((guideWidth * image.height * scale) / image.width - guideWidth / guideRatio, 0),
  };
}

/** The nearest offset at which the picture covers the guide. */
export function settleOffset(framing: Framing, scale: number, { x, y }: Point): Point {
  'worklet';
  const play = getPlay(framing, scale);
  return { x: clamp(x, -play.x / 2, play.x / 2), y: clamp(y, -play.y / 2, play.y / 2) };
}

/** The part of the picture inside the guide; moved into the picture where it reaches past an edge. */
export function getCropRectangle(framing: Framing, zoom: number, offset: Point): CropRectangle {
  const { image, guideRatio } = framing;
  const scale = Math.max(zoom, getScaleFloor(framing));
  const play = getPlay(framing, scale);
  const width = clamp(Math.round(image.width / scale), 1, image.width);
  const height = clamp(Math.round(image.width / (guideRatio * scale)), 1, image.height);

  const originAlong = (axis: keyof Point, room: number) => {
    const fraction = Math.round(play[axis] / 2 - offset[axis]) / (play[axis] || 1);
    return Math.round(clamp(fraction, 0, 1) * room);
  };
  return {
    originX: originAlong('x', image.width - width),
    originY: originAlong('y', image.height - height),
    width,
    height,
  };
}
