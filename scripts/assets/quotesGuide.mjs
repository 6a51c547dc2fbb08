// Draws the pictures of the quotes guide: node scripts/assets/quotesGuide.mjs
import fs from 'node:fs';
import { launchBrowser } from '../browser.mjs';

const OUT = 'src/assets/images/quotesAndInvoices';
const BLUE = '#0058A2';

/**
 * The font travels inside the CSS as base64, because a page filled by setContent has no folder to
 * load a file from. The path is relative to the working directory, so the script has to run from
 * the project's root.
 */
const font = (face, weight) => {
  const file = `node_modules/@expo-google-fonts/open-sans/${face}/OpenSans_${face}.ttf`;
  const source = `data:font/ttf;base64,${fs.readFileSync(file, 'base64')}`;
  return `@font-face{font-family:Sans;font-weight:${weight};src:url(${source})}`;
};

/**
 * The semibold face is registered as weight 700, so plain <b> tags pick it up. Only direct
 * children of the body are positioned absolutely; whatever lies inside a card follows the card's
 * grid.
 */
const css = `${font('400Regular', 400)}${font('600SemiBold', 700)}
  *{margin:0;box-sizing:border-box}
  body{font:12px Sans;color:#171717}
  body>*{position:absolute}
  small{font-size:10.5px;color:#62687A}
  .card{display:grid;gap:8px;padding:14px;border-radius:12px;background:#fff;box-shadow:0 3px 10px #0058A22b}
  .row{display:flex;align-items:center;justify-content:space-between}
  .bar{height:6px;border-radius:3px;background:#C9DFFA}
  .pill{padding:2px 9px;border-radius:11px;font-size:11px}
  .button{padding:9px;border-radius:4px;background:${BLUE};color:#fff;font-weight:700;text-align:center}
  .round{display:grid;place-items:center;border-radius:50%}
  svg{fill:none;stroke:#fff;stroke-width:2.4;stroke-linecap:round;stroke-linejoin:round}`;

/**
 * The keys are also the words that the pill shows, so a status passed to pill() must be one of
 * them.
 */
const PILLS = {
  Draft: 'background:#EDEDED;color:#333',
  Shared: `background:#E6F0FF;color:${BLUE}`,
  Overdue: 'background:#FFF2ED;color:#BD0024',
  Paid: 'background:#EBF9F1;color:#006830',
};
const SIGNS = {
  plus: 'M12 5v14M5 12h14',
  tick: 'M5 12.5l4.5 4.5L19 7.5',
  send: 'M20 4L4 11l6.5 2.5L13 20zM20 4l-9.5 9.5',
};

const at = (x, y, width) => `left:${x}px;top:${y}px;width:${width}px`;
const row = (...cells) => `<div class=row>${cells.join('')}</div>`;
const bar = width => `<div class=bar style="width:${width}px"></div>`;
const pill = status => `<span class=pill style="${PILLS[status]}">${status}</span>`;
const button = label => `<div class=button>${label}</div>`;
/**
 * The extra style comes last in the attribute, so it can override both the class and the position:
 * 'gap:4px' replaces the 8px of .card.
 */
const card = (x, y, width, content, style = '') =>
  `<div class=card style="${at(x, y, width)};${style}">${content.join('')}</div>`;
/**
 * The height is set here because at() gives only left, top and width; with both equal, the 50%
 * radius makes a circle.
 */
const disc = (x, y, size, color = '#DCEAFD', content = '') =>
  `<div class=round style="${at(x, y, size)};height:${size}px;background:${color}">${content}</div>`;
/**
 * The sign takes half the disc's width, so a badge of 60 gets a sign of 30px, scaled from its
 * 24-unit view box.
 */
const badge = (x, y, size, color, sign) =>
  disc(
    x,
    y,
    size,
    color,
    `<svg width=${size / 2} viewBox="0 0 24 24"><path d="${SIGNS[sign]}"/></svg>`,
  );

/**
 * The amounts are fixed text that has to add up by hand: 1,380 + 620 + 400 = 2,400. A negative
 * turn leans the sheet anticlockwise.
 */
const sheet = (x, y, kind, turn) =>
  card(
    x,
    y,
    184,
    [
      row(bar(52), `<b style="font-size:17px;color:${BLUE}">${kind}</b>`),
      bar(70),
      bar(44),
      '<div style="height:14px;margin-top:8px;background:#EBF3FF"></div>',
      row(bar(84), '<small>£1,380.00</small>'),
      row(bar(60), '<small>£620.00</small>'),
      row(bar(72), '<small>£400.00</small>'),
      `<div class="row button" style="margin-top:8px;padding:6px 9px"><span>Total</span>£2,400.00</div>`,
      bar(130),
      bar(96),
    ],
    `border-radius:6px;border-top:5px solid ${BLUE};rotate:${turn}deg`,
  );

/**
 * The height follows from the content, and nothing pushes the next card down. Callers must space
 * them themselves, as the last picture does with steps of 108: 16, 124, 232.
 */
const listed = (x, y, kind, status, title, date, amount) =>
  card(
    x,
    y,
    238,
    [
      row(`<b style="color:${BLUE}">${kind}</b>`, pill(status)),
      `<b style="font-size:14px">${title}</b>`,
      row(`<small>${date}</small>`, `<b>${amount}</b>`),
    ],
    'gap:4px',
  );

/**
 * Only y varies: left and width match the totals card below the items. The sum is text as well, so
 * "2 × £310.00" and "£620.00" must be kept in step.
 */
const item = (y, title, sum, amount) =>
  card(
    20,
    y,
    250,
    [row(`<b>${title}</b>`, `<b>${amount}</b>`), `<small>${sum}</small>`],
    'gap:2px',
  );

/**
 * Each picture is its width, its height and then its parts, from back to front: later parts cover
 * earlier ones, so the pale disc comes first and the badge usually after what it marks. The place
 * in this list gives the file's number, so reordering renames the pictures.
 */
const PICTURES = [
  [
    290,
    408,
    disc(0, 60, 290),
    sheet(22, 24, 'Quote', -6),
    sheet(86, 122, 'Invoice', 4),
    badge(44, 322, 60, '#36C075', 'tick'),
  ],
  [
    425,
    394,
    disc(28, 12, 370),
    listed(40, 44, 'Quote', 'Draft', 'Wet room with level shower', '5 Mar', '£4,608.00'),
    disc(262, 106, 84, '#0058A226'),
    badge(274, 118, 60, BLUE, 'plus'),
    card(132, 212, 252, [
      row('<b style="font-size:14px">New combi boiler</b>', '<small>BS3</small>'),
      bar(200),
      bar(216),
      bar(140),
      '<i></i>',
      button('Create quote'),
    ]),
  ],
  [
    290,
    368,
    disc(0, 40, 290),
    item(14, 'Boiler with flue', 'Material · 1 × £1,380.00', '£1,380.00'),
    item(86, 'Removal and fitting', 'Time · 2 × £310.00', '£620.00'),
    badge(238, 128, 44, BLUE, 'plus'),
    card(20, 196, 250, [
      row('<span>Subtotal</span>', '£2,000.00'),
      row('<span>Discount</span>', '£0.00'),
      row('<span>VAT</span>', '£400.00'),
      '<div style="height:1px;background:#EDEDED"></div>',
      row('<b style="font-size:15px">Total</b>', '<b style="font-size:15px">£2,400.00</b>'),
    ]),
  ],
  [
    290,
    411,
    disc(0, 50, 290),
    sheet(46, 14, 'Quote', -3),
    badge(208, 56, 60, '#D10A38', 'send'),
    card(20, 248, 250, [
      row('<b style="font-size:18px">£2,400.00</b>', pill('Draft')),
      button('Share quote'),
      '<b style="padding:6px;color:#0066FF;text-align:center">Convert to invoice</b>',
    ]),
  ],
  [
    290,
    371,
    disc(0, 40, 290),
    listed(12, 16, 'Invoice', 'Shared', 'Move a radiator', '18 Mar', '£252.00'),
    listed(40, 124, 'Invoice', 'Overdue', 'Outside tap', '9 Mar', '£138.00'),
    listed(12, 232, 'Invoice', 'Paid', 'New combi boiler', '2 Mar', '£2,400.00'),
    badge(236, 306, 52, '#36C075', 'tick'),
  ],
];

const browser = await launchBrowser();
/**
 * Sizes above are in CSS pixels; the first picture, 290 by 408, is saved as 725 by 1,020.
 */
const page = await browser.newPage({ deviceScaleFactor: 2.5 });
for (const [index, [width, height, ...parts]] of PICTURES.entries()) {
  await page.setViewportSize({ width, height });
  await page.setContent(`<style>${css}</style>${parts.join('')}`);
  // Without this wait the screenshot could be taken before the embedded fonts are decoded, with
  // text in a fallback font.
  await page.evaluate(() => document.fonts.ready);
  await page.screenshot({ path: `${OUT}/Onboarding_${index + 1}.png`, omitBackground: true });
}
await browser.close();
