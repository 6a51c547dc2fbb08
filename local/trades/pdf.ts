import { readFile } from 'node:fs/promises';
import fontkit from '@pdf-lib/fontkit';
import { type Color, PageSizes, PDFDocument, type PDFFont, type PDFPage, rgb } from 'pdf-lib';

type Pair = [label: string, value: string];

/** A quote, an invoice or a bill: who asks how much of whom, and for what. */
export interface BusinessDocument {
  /** Such as "Invoice". */
  kind: string;
  sender: { name: string; lines: string[] };
  recipient: { name: string; lines: string[] };
  /** Number and dates. Those without a value are left out. */
  facts: Pair[];
  subject?: string;
  /** The first column holds words and takes the width that the others, of figures, leave. */
  columns: string[];
  rows: { cells: string[]; detail?: string }[];
  /** The last one is the amount to pay. */
  totals: Pair[];
  /** Headed paragraphs at the end. Those without a text are left out. */
  notes?: Pair[];
}

const [WIDTH, HEIGHT] = PageSizes.A4;
const LEFT = 48;
const RIGHT = WIDTH - 48;
const TOP = 52;
const BOTTOM = HEIGHT - 64;
/** Where the facts and the totals begin. */
const ASIDE = 340;
const CELL_PADDING = 10;
const LEADING = 1.45;

const BLUE = rgb(0, 0.345, 0.635);
const INK = rgb(0.09, 0.09, 0.09);
const GREY = rgb(0.384, 0.408, 0.478);
const TINT = rgb(0.922, 0.953, 1);
const RULE = rgb(0.88, 0.89, 0.91);
const WHITE = rgb(1, 1, 1);

const FONTS = 'node_modules/@expo-google-fonts/open-sans';

interface Style {
  size: number;
  color: Color;
  isBold?: boolean;
}

const STYLES = {
  kind: { size: 26, color: BLUE, isBold: true },
  sender: { size: 17, color: INK, isBold: true },
  subject: { size: 14, color: INK, isBold: true },
  name: { size: 11.5, color: INK, isBold: true },
  label: { size: 9, color: BLUE, isBold: true },
  body: { size: 10, color: INK },
  strong: { size: 10, color: INK, isBold: true },
  muted: { size: 10, color: GREY },
  small: { size: 9, color: GREY },
  toPay: { size: 12, color: WHITE, isBold: true },
} satisfies Record<string, Style>;

/** Writes down the page, and onto a new one when it is full. `y` counts from the top. */
class Pen {
  page!: PDFPage;
  y = TOP;
  /** What each further page begins with. */
  onNewPage?: () => void;
  private readonly known: Set<number>;

  constructor(
    private readonly pdf: PDFDocument,
    private readonly regular: PDFFont,
    private readonly bold: PDFFont,
  ) {
    this.known = new Set(regular.getCharacterSet());
    this.newPage();
  }

  private newPage() {
    this.page = this.pdf.addPage(PageSizes.A4);
    this.y = 0;
    this.box(0, WIDTH, 8, BLUE);
    this.y = TOP;
    this.onNewPage?.();
  }

  need(height: number) {
    if (this.y + height > BOTTOM) this.newPage();
  }

  /** A sign that the font lacks would print as an empty box. */
  private printable = (text: string) =>
    text
      .normalize()
      .replace(/[^\S\n]/g, ' ')
      .replace(/./gu, sign => {
        if (this.known.has(sign.codePointAt(0)!)) return sign;
        return /[\p{L}\p{N}]/u.test(sign) ? '?' : '';
      });

  private fontOf = ({ isBold }: Style) => (isBold ? this.bold : this.regular);

  widthOf = (text: string, style: Style) =>
    this.fontOf(style).widthOfTextAtSize(this.printable(text), style.size);

  /** Breaks between words, and inside one only when it is wider than a line. */
  wrap(text: string, style: Style, width: number): string[] {
    // Measuring is slow, and widths add up: each word or sign is measured once.
    const widths = new Map<string, number>();
    const measure = (piece: string) => {
      if (!widths.has(piece)) widths.set(piece, this.widthOf(piece, style));
      return widths.get(piece)!;
    };
    return text.split('\n').flatMap(paragraph => {
      const lines = [''];
      let used = 0;
      const add = (piece: string) => {
        used += measure(piece);
        if (used <= width) lines[lines.length - 1] += piece;
        else {
          lines.push(piece.trimStart());
          used = measure(piece.trimStart());
        }
      };
      for (const word of paragraph.split(/(?= )/)) {
        for (const piece of measure(word) <= width ? [word] : word) add(piece);
      }
      return lines;
    });
  }

  put(text: string, style: Style, x: number) {
    const { size, color } = style;
    const y = HEIGHT - this.y - size * 1.1;
    this.page.drawText(this.printable(text), { x, y, size, color, font: this.fontOf(style) });
  }

  putRight(text: string, style: Style, right: number) {
    this.put(text, style, right - this.widthOf(text, style));
  }

  write(text: string, style: Style, left = LEFT, right = RIGHT, isFlushRight = false) {
    for (const line of this.wrap(text, style, right - left)) {
      this.need(style.size * LEADING);
      if (isFlushRight) this.putRight(line, style, right);
      else this.put(line, style, left);
      this.y += style.size * LEADING;
    }
  }

  box(left: number, right: number, height: number, color: Color) {
    const y = HEIGHT - this.y - height;
    this.page.drawRectangle({ x: left, y, width: right - left, height, color });
  }

  rule() {
    this.box(LEFT, RIGHT, 0.75, RULE);
  }
}

function drawHead(pen: Pen, { kind, sender, recipient, facts }: BusinessDocument) {
  const besideAside = ASIDE - 24;
  pen.putRight(kind, STYLES.kind, RIGHT);
  pen.y += 6;
  pen.write(sender.name, STYLES.sender, LEFT, besideAside + 60);
  pen.y += 2;
  for (const line of sender.lines) pen.write(line, STYLES.muted, LEFT, besideAside);
  pen.y += 18;
  pen.rule();
  pen.y += 18;

  const top = pen.y;
  for (const [label, value] of facts.filter(([, value]) => value)) {
    pen.put(label, STYLES.muted, ASIDE);
    pen.write(value, STYLES.strong, ASIDE + 85, RIGHT, true);
    pen.y += 3;
  }
  const belowFacts = pen.y;

  pen.y = top;
  pen.write('BILL TO', STYLES.label);
  pen.write(recipient.name, STYLES.name, LEFT, besideAside);
  for (const line of recipient.lines) pen.write(line, STYLES.muted, LEFT, besideAside);
  pen.y = Math.max(pen.y, belowFacts) + 22;
}

function drawTable(pen: Pen, { columns, rows }: BusinessDocument) {
  const left = LEFT + CELL_PADDING;
  // From the right: each column of figures is as wide as its widest, and the words get the rest.
  const edges: number[] = [];
  let edge = RIGHT - CELL_PADDING;
  for (let column = columns.length - 1; column > 0; column -= 1) {
    edges[column] = edge;
    const texts = [columns[column]!, ...rows.map(({ cells }) => cells[column] ?? '')];
    edge -= Math.max(...texts.map(text => pen.widthOf(text, STYLES.strong))) + 16;
  }
  const putFigures = (cells: string[], style: Style) =>
    edges.forEach((right, column) => {
      pen.putRight(cells[column] ?? '', style, right);
    });

  const drawHeadings = () => {
    pen.box(LEFT, RIGHT, 26, TINT);
    pen.y += 6.5;
    pen.put(columns[0]!, STYLES.label, left);
    putFigures(columns, STYLES.label);
    pen.y += 19.5;
  };
  const heightOf = (text: string, style: Style) =>
    text ? pen.wrap(text, style, edge - left).length * style.size * LEADING : 0;

  pen.need(80);
  drawHeadings();
  pen.onNewPage = drawHeadings;
  for (const { cells, detail = '' } of rows) {
    const words = cells[0] ?? '';
    // A row stays in one piece, unless it is so long that it would leave most of a page empty.
    const height = heightOf(words, STYLES.strong) + heightOf(detail, STYLES.small);
    pen.need(Math.min(height + 16, HEIGHT / 4));
    pen.y += 8;
    putFigures(cells, STYLES.body);
    pen.write(words, STYLES.strong, left, edge);
    if (detail) pen.write(detail, STYLES.small, left, edge);
    pen.y += 8;
    pen.rule();
  }
  pen.onNewPage = undefined;
}

function drawTotals(pen: Pen, totals: Pair[]) {
  pen.need(totals.length * 20 + 32);
  pen.y += 12;
  totals.forEach(([label, amount], index) => {
    const isLast = index === totals.length - 1;
    if (isLast) {
      pen.y += 4;
      pen.box(ASIDE, RIGHT, 32, BLUE);
      pen.y += 8;
    }
    pen.put(label, isLast ? STYLES.toPay : STYLES.muted, ASIDE + CELL_PADDING);
    pen.putRight(amount, isLast ? STYLES.toPay : STYLES.body, RIGHT - CELL_PADDING);
    pen.y += 20;
  });
}

export async function createPdf(document: BusinessDocument): Promise<Buffer> {
  const { kind, sender, subject, totals, notes = [] } = document;
  const pdf = await PDFDocument.create();
  pdf.registerFontkit(fontkit);
  pdf.setTitle(subject ? `${kind}: ${subject}` : kind);
  pdf.setAuthor(sender.name);
  const embed = async (face: string) =>
    pdf.embedFont(await readFile(`${FONTS}/${face}/OpenSans_${face}.ttf`), {
      subset: true,
      features: { liga: false },
    });
  const pen = new Pen(pdf, await embed('400Regular'), await embed('600SemiBold'));

  drawHead(pen, document);
  if (subject) {
    pen.write(subject, STYLES.subject);
    pen.y += 10;
  }
  if (document.rows.length > 0) drawTable(pen, document);
  drawTotals(pen, totals);
  for (const [heading, text] of notes.filter(([, text]) => text.trim())) {
    pen.y += 24;
    pen.need(44);
    pen.write(heading.toUpperCase(), STYLES.label);
    pen.y += 2;
    pen.write(text, STYLES.muted);
  }

  pdf.getPages().forEach((page, index, pages) => {
    pen.page = page;
    pen.y = BOTTOM + 16;
    pen.rule();
    pen.y += 8;
    pen.put(pen.wrap(sender.name, STYLES.small, 400)[0]!, STYLES.small, LEFT);
    pen.putRight(`Page ${index + 1} of ${pages.length}`, STYLES.small, RIGHT);
  });
  return Buffer.from(await pdf.save());
}

/** Rounds as the app's screens do, so that both show the same sums. */
export const pounds = (amount: number) => `£${amount.toFixed(2).replace(/\B(?=(\d{3})+\.)/g, ',')}`;
