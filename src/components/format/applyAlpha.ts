const HEX_COLOUR = /^#([\da-f]{6}|[\da-f]{12})$/i;

/** Makes a hex colour translucent: an alpha of 0 is clear, 1 is opaque. */
export function applyAlpha(colour: string, alpha: number) {
  if (!HEX_COLOUR.test(colour)) throw new Error('It is not correct color hex');
  if (!(alpha >= 0 && alpha <= 1)) throw new Error('Alpha should be a value between 0 and 1');

  const channel = Math.round(alpha * 255).toString(16);
  return colour + channel.padStart(2, '0');
}
