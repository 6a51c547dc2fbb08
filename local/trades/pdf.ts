export interface PdfLine {
  text: string;
  size?: number;
  isBold?: boolean;
  /** Printed against the right margin, as amounts are. */
  right?: string;
}

const A4 = { width: 595, height: 842 };
const MARGIN = 56;

/** Signs beyond Latin-1 that the standard fonts have all the same. */
const SPECIAL: Record<string, string> = {
  '€': '\x80',
  '‘': '\x91',
  '’': '\x92',
  '“': '\x93',
  '”': '\x94',
  '–': '\x96',
};

/** Letters in the encoding of the standard fonts, with PDF's own signs escaped. */
const literal = (text: string) =>
  `(${text.replace(/[\\()]/g, '\\$&').replace(/[^\x20-\xff]/g, sign => SPECIAL[sign] ?? '?')})`;

/** The width of an amount, as a part of the type size. */
const widthOf = (amount: string) =>
  [...amount].reduce((width, sign) => width + (/[.,]/.test(sign) ? 0.278 : 0.556), 0);

/** A page of text lines as a PDF file, long documents on several pages. */
export function createPdf(lines: PdfLine[]): Buffer {
  const pages: string[] = [];
  let content = '';
  let y = A4.height - MARGIN;
  for (const { text, size = 11, isBold, right } of lines) {
    y -= size * 1.6;
    if (y < MARGIN) {
      pages.push(content);
      content = '';
      y = A4.height - MARGIN - size * 1.6;
    }
    const put = (x: number, words: string) =>
      `BT /${isBold ? 'F2' : 'F1'} ${size} Tf ${x.toFixed(1)} ${y.toFixed(1)} Td ${literal(words)} Tj ET\n`;
    content += put(MARGIN, text);
    if (right) content += put(A4.width - MARGIN - widthOf(right) * size, right);
  }
  pages.push(content);

  const pageIds = pages.map((_, index) => 5 + index * 2);
  const font = (name: string) =>
    `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pageIds.map(id => `${id} 0 R`).join(' ')}] >>`,
    font('Helvetica'),
    font('Helvetica-Bold'),
    ...pages.flatMap((stream, index) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${A4.width} ${A4.height}] /Contents ${6 + index * 2} 0 R /Resources << /Font << /F1 3 0 R /F2 4 0 R >> >> >>`,
      `<< /Length ${stream.length} >>\nstream\n${stream}endstream`,
    ]),
  ];

  let file = '%PDF-1.4\n';
  const offsets = objects.map((object, index) => {
    const offset = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return offset;
  });
  const table = offsets.map(offset => `${String(offset).padStart(10, '0')} 00000 n \n`).join('');
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${table}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return Buffer.from(file, 'latin1');
}
