// What the firm's pictures are drawn with, on a sheet of 800 by 600.

export const PHOTO_SIZE = { width: 1600, height: 1200 };

/**
 * Calls draw with 0 up to count - 1 and joins the results with nothing between them; a count of 0
 * gives an empty string.
 */
export const times = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

export const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  radius = 0,
  opacity = 1,
) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" opacity="${opacity}"/>`;

/**
 * The point is the centre, and across and down are radii, so the oval is twice as wide and high as
 * the numbers given.
 */
export const oval = (x: number, y: number, across: number, down: number, fill: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${across}" ry="${down}" fill="${fill}"/>`;

export const shape = (path: string, fill: string, opacity = 1) =>
  `<path d="${path}" fill="${fill}" opacity="${opacity}"/>`;

export const line = (path: string, colour: string, width: number, opacity = 1) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" opacity="${opacity}"/>`;

/**
 * The fill refers to a gradient in PAINTS, so a shadow only works inside a scene.
 */
export const shadow = (x: number, y: number, across: number, down: number) =>
  oval(x, y, across, down, 'url(#shade)');

/** A thing on a wall, with its shadow. */
export const mounted = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  radius = 4,
) =>
  times(4, step =>
    box(x + 3 * step, y + 4 * step, width, height, '#000', radius + 2 * step, 0.06),
  ) + box(x, y, width, height, fill, radius);

/** From the edge to the gleam. */
const MATERIALS = {
  copper: ['#7d4220', '#c47a45', '#f6c9a0'],
  chrome: ['#59636c', '#aab4bc', '#ffffff'],
  brass: ['#7c5f1e', '#c9a445', '#f7e7a8'],
  black: ['#111417', '#262b30', '#69727a'],
  white: ['#aeb5ba', '#eef1f3', '#ffffff'],
  red: ['#8c2220', '#cf4038', '#f19a90'],
  blue: ['#1d4a82', '#3878c2', '#9cc6f2'],
} as const;

/**
 * Lays four strokes along one path to make it look round: a faint shadow, the dark edge, the body
 * and a thin gleam. Their order matters, as each covers part of the one before. At width 12 the
 * shadow is moved 6 down and right, the body is 8.4 wide and moved about 1 up and left, and the
 * gleam is 2.16 wide and moved as far as that.
 */
export function pipe(path: string, material: keyof typeof MATERIALS, width = 12) {
  const [edge, body, gleam] = MATERIALS[material];
  const shifted = (by: number, drawn: string) =>
    `<g transform="translate(${by} ${by})">${drawn}</g>`;
  return (
    shifted(width * 0.5, line(path, '#000', width, 0.14)) +
    line(path, edge, width) +
    shifted(-width * 0.08, line(path, body, width * 0.7)) +
    shifted(-width * 0.18, line(path, gleam, width * 0.18, 0.85))
  );
}

/** No two are quite the same shade. */
export function tiles(
  colour: string,
  grout: string,
  width: number,
  height: number,
  { top = 0, stagger = 0.5 } = {},
) {
  // The plain box gives the base colour and the tiles only tint it. The extra column fills the gap
  // on the right that odd rows leave when they move left: at width 76 there are 12 columns, and an
  // odd row runs from -38 to 874.
  return (
    box(0, top, 800, 600 - top, colour) +
    times(Math.ceil((600 - top) / height), row =>
      times(Math.ceil(800 / width) + 1, column => {
        // Runs from -4 to 4 and depends only on the position, so a wall looks the same each time
        // it is drawn. Row 1, column 2 gives 35 % 9 - 4 = 4, a white tint of 4/55, or about 7%; a
        // negative shade tints with black and 0 leaves the colour alone.
        const shade = ((row * 7 + column * 13 + row * column) % 9) - 4;
        const x = (column - (row % 2) * stagger) * width;
        return `<rect x="${x}" y="${top + row * height}" width="${width}" height="${height}" fill="${shade < 0 ? '#000' : '#fff'}" fill-opacity="${Math.abs(shade) / 55}" stroke="${grout}" stroke-width="2"/>`;
      }),
    )
  );
}

/**
 * Fifteen boards in perspective. The boxes at the start and end give the base colour and the
 * darker strip where the floor meets the wall.
 */
export const floor = (colour: string, top = 470) =>
  box(0, top, 800, 600 - top, colour) +
  times(15, board => {
    // Boards are 64 wide at the back and 104 at the front, which makes them fan out towards the
    // viewer. They start left of the sheet and end right of it, from -64 to 896 at the back and
    // -354 to 1206 at the front, so no corner stays bare.
    const [back, front] = [(board - 1) * 64, (board - 1) * 104 - 250];
    return (
      shape(
        `M${back} ${top}h64L${front + 104} 600h-104z`,
        board % 3 ? '#000' : '#fff',
        ((board * 5) % 4) / 45,
      ) + line(`M${back} ${top}L${front} 600`, '#000', 1.5, 0.2)
    );
  }) +
  box(0, top, 800, 26, 'url(#fall)');

/**
 * The point is the corner of the glass; the frame reaches 12 beyond it on each side and the sill
 * 24. The sill's top lies 8 below the glass, so things placed on it need y + height + 8: 218 for a
 * pane at 50 that is 160 high.
 */
export const pane = (x: number, y: number, width: number, height: number) =>
  mounted(x - 12, y - 12, width + 24, height + 24, '#fbfbf9') +
  box(x, y, width, height, 'url(#sky)') +
  line(`M${x + width / 2} ${y}v${height}M${x} ${y + height * 0.4}h${width}`, '#fbfbf9', 7) +
  mounted(x - 24, y + height + 8, width + 48, 12, '#fff', 2);

/**
 * The point is the middle of the pot's foot, so y is the height of the surface it stands on. Nine
 * leaves fan from -56 to 56 degrees and start 34 above the foot, inside the pot, which is drawn
 * after them and hides their ends.
 */
export const plant = (x: number, y: number, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${shadow(4, 0, 36, 7)}${times(
    9,
    leaf =>
      `<path d="M0 0q-18-50 0-${78 + ((leaf * 17) % 30)}q18 40 0 ${78 + ((leaf * 17) % 30)}" transform="translate(0 -34) rotate(${leaf * 14 - 56})" fill="${['#3f6f4a', '#5b8f5c', '#2f5a3e'][leaf % 3]}"/>`,
  )}${shape('M-24-42h48l-6 42h-36z', '#c9835a')}${shape('M8-42h16l-6 42h-12z', '#000', 0.12)}</g>`;

/**
 * Spreads the colours evenly, three of them at 0, 0.5 and 1. It needs at least two, since one
 * would divide by zero. An empty direction leaves SVG's default, from left to right.
 */
const gradient = (id: string, direction: string, ...colours: string[]) =>
  `<linearGradient id="${id}" ${direction}>${colours
    .map(
      (colour, index) => `<stop offset="${index / (colours.length - 1)}" stop-color="${colour}"/>`,
    )
    .join('')}</linearGradient>`;

const DOWN = 'x2="0" y2="1"';
const veil = (offset: number, colour: string, opacity: number) =>
  `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${opacity}"/>`;

/**
 * The ids here are the names used in fills such as url(#china), so a renamed id must change in the
 * drawings too. Each scene carries its own copy, because every picture is a separate SVG document.
 */
const PAINTS = `<defs>
${gradient('china', DOWN, '#ffffff', '#f3f5f6', '#c6cdd3')}
${gradient('enamel', '', '#dfe4e8', '#ffffff', '#fafbfc', '#eef1f3', '#c3cad0')}
${gradient('steel', '', '#8d979f', '#eef2f4', '#c2cad0', '#7b858e')}
${gradient('avocado', DOWN, '#a9b365', '#8b964a', '#667033')}
${gradient('oak', DOWN, '#c99c66', '#b0814c', '#bd8f59', '#97693a')}
${gradient('mirror', 'x2="1" y2="1"', '#f1f7fa', '#bfd2dc', '#e2edf2', '#9db5c2')}
${gradient('sky', DOWN, '#a9d3f2', '#e4f2fb', '#f6faf2', '#9dbf8a')}
<linearGradient id="fall" ${DOWN}>${veil(0, '#000', 0.3)}${veil(1, '#000', 0)}</linearGradient>
<radialGradient id="shade">${veil(0.3, '#000', 0.42)}${veil(1, '#000', 0)}</radialGradient>
<radialGradient id="stain">${veil(0, '#4d3d1c', 0.5)}${veil(1, '#4d3d1c', 0)}</radialGradient>
<radialGradient id="light" cx=".4" cy=".3" r=".9">${veil(0, '#fff6e0', 0.16)}${veil(0.5, '#fff6e0', 0)}${veil(0.55, '#000', 0)}${veil(1, '#000', 0.38)}</radialGradient>
</defs>`;

/**
 * Layers are painted in the order given, so what is nearest comes last. The light goes over them
 * all, and the sheet of 800 by 600 is shown at twice its size.
 */
export const scene = (...layers: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 800 600" width="${PHOTO_SIZE.width}" height="${PHOTO_SIZE.height}">${PAINTS}${layers.join('')}${box(0, 0, 800, 600, 'url(#light)')}</svg>`;
