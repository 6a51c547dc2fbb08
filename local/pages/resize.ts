import jpeg from 'jpeg-js';
import { PNG } from 'pngjs';

interface Picture {
  data: Buffer;
  contentType: string;
}

interface Size {
  width: number;
  height: number;
}

/** Four bytes a pixel. */
type Pixels = Size & { data: Uint8Array };

/** What is asked for: `size` pixels that show the middle `view` of the turned picture. */
function plan(original: Size, options: string, ownRotation = 0) {
  const wishes = options.split('-');
  const number = (letter: string) =>
    Number(wishes.find(wish => new RegExp(`^${letter}\\d+$`).test(wish))?.slice(1));
  const quarters = Math.round(((number('r') || 0) + ownRotation) / 90) % 4;
  const turned = quarters % 2 ? { width: original.height, height: original.width } : original;
  const box = { width: number('w') || turned.width, height: number('h') || turned.height };

  const scales = [box.width / turned.width, box.height / turned.height];
  const scale = wishes.includes('c') ? Math.max(...scales) : Math.min(...scales);
  const view = {
    width: Math.min(turned.width, box.width / scale),
    height: Math.min(turned.height, box.height / scale),
  };
  // Never larger than the original.
  const pixels = (length: number) => Math.max(1, Math.round(length * Math.min(scale, 1)));
  return { quarters, view, size: { width: pixels(view.width), height: pixels(view.height) } };
}

function resizeDrawing(svg: string, options: string) {
  const side = (name: string) => Number(new RegExp(`<svg[^>]* ${name}="(\\d+)"`).exec(svg)?.[1]);
  const [width, height] = [side('width'), side('height')];
  if (!width || !height) return svg;
  const { quarters, view, size } = plan({ width, height }, options);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size.width}" height="${size.height}" viewBox="${-view.width / 2} ${-view.height / 2} ${view.width} ${view.height}">
<g transform="rotate(${quarters * 90}) translate(${-width / 2} ${-height / 2})">${svg}</g></svg>`;
}

/** Points in a pixel, across and down, whose mean is its colour. */
const SAMPLES = [0.17, 0.5, 0.83].flatMap((x, _, all) => all.map(y => [x, y] as const));

function resizePixels(source: Pixels, { quarters, view, size }: ReturnType<typeof plan>): Pixels {
  const cos = [1, 0, -1, 0][quarters]!;
  const sin = [0, 1, 0, -1][quarters]!;
  const sums = new Uint16Array(size.width * size.height * 4);
  for (const [across, down] of SAMPLES) {
    for (let y = 0, to = 0; y < size.height; y++) {
      for (let x = 0; x < size.width; x++, to += 4) {
        const fromMiddleX = ((x + across) / size.width - 0.5) * view.width;
        const fromMiddleY = ((y + down) / size.height - 0.5) * view.height;
        const column = Math.floor(source.width / 2 + fromMiddleX * cos + fromMiddleY * sin);
        const row = Math.floor(source.height / 2 - fromMiddleX * sin + fromMiddleY * cos);
        const from = (row * source.width + column) * 4;
        for (let channel = 0; channel < 4; channel++)
          sums[to + channel]! += source.data[from + channel]!;
      }
    }
  }
  return { ...size, data: new Uint8Array(sums.map(sum => sum / SAMPLES.length)) };
}

/** A phone stores an upright photo on its side, with a note in the file on how to turn it. */
function notedRotation(file: Buffer) {
  const head = file.subarray(0, 4096).toString('hex');
  const note = /01120003000000010{3}(\d)|12010300010000000(\d)/.exec(head);
  return { 3: 180, 6: 90, 8: 270 }[Number(note?.[1] ?? note?.[2])] ?? 0;
}

function draw({ data, contentType }: Picture, options: string): Buffer {
  if (contentType === 'image/svg+xml') return Buffer.from(resizeDrawing(data.toString(), options));
  if (contentType === 'image/png') {
    const source = PNG.sync.read(data);
    const pixels = resizePixels(source, plan(source, options));
    return PNG.sync.write(Object.assign(new PNG(pixels), { data: Buffer.from(pixels.data) }));
  }
  const source = jpeg.decode(data, { useTArray: true, maxMemoryUsageInMB: 1024 });
  return jpeg.encode(resizePixels(source, plan(source, options, notedRotation(data))), 85).data;
}

/** Decoding a photo takes seconds. The sizes of a file go when the file is replaced. */
const drawn = new WeakMap<Picture, Map<string, Buffer>>();

/** The picture as the options of its address ask for it. One that can't be decoded comes as it is. */
export function resize(picture: Picture, options: string): Picture {
  if (!options) return picture;
  const sizes = drawn.get(picture) ?? new Map<string, Buffer>();
  drawn.set(picture, sizes);
  try {
    if (!sizes.has(options)) sizes.set(options, draw(picture, options));
  } catch {
    sizes.set(options, picture.data);
  }
  return { contentType: picture.contentType, data: sizes.get(options)! };
}
