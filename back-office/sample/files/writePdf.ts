export interface PdfPage {
  title: string;
  /** The lines of the page, of which some forty fit. A line given as cells stands in columns, the first one wide. */
  lines?: readonly (string | readonly string[])[];
}

const PAGE = { width: 595, height: 842, margin: 50, band: 110 };

/** Signs that the fonts' encoding has beyond Latin-1. */
const CODES: Record<string, number> = { '€': 0x80, '’': 0x92, Œ: 0x8c, œ: 0x9c, '–': 0x96, '\u202f': 0x20 };

/** An amount as it is printed: "12,50 €". */
export const euros = (amount: unknown) => `${Number(amount).toFixed(2).replace('.', ',')} €`;

function literal(text: string): string {
  const signs = [...text].map((sign) => {
    const code = CODES[sign] ?? sign.codePointAt(0) ?? 0;
    return code > 0xff ? '?' : String.fromCharCode(code);
  });
  return `(${signs.join('').replace(/[\\()]/g, '\\$&')})`;
}

const written = (text: string, x: number, y: number, font = 'F1 11') =>
  `BT /${font} Tf ${x} ${y} Td ${literal(text)} Tj ET`;

function drawPage({ title, lines = [] }: PdfPage, footer: string): string {
  const { width, height, margin, band } = PAGE;
  const rows = lines.flatMap((line, row) => {
    const cells = [line].flat();
    const left = (column: number) => (column === 0 ? margin : width - margin - 75 * (cells.length - column));
    return cells.map((cell, column) => written(cell, left(column), height - band - 40 - 16 * row));
  });
  return [
    `0.02 0.15 0.33 rg 0 ${height - band} ${width} ${band} re f`,
    `1 g ${written(title, margin, height - 65, 'F2 22')}`,
    '0.1 g',
    ...rows,
    written(footer, width / 2 - 10, 30),
  ].join('\n');
}

/** A small PDF of A4 pages. Its texts are not compressed, so that a test can find them in the bytes. */
export function writePdf(pages: readonly PdfPage[]): Buffer {
  const font = (name: string) => `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`;
  // Objects count from 1: after the first four, each page and its drawing.
  const pageNumber = (index: number) => 5 + 2 * index;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, index) => `${pageNumber(index)} 0 R`).join(' ')}] >>`,
    font('Helvetica'),
    font('Helvetica-Bold'),
    ...pages.flatMap((page, index) => {
      const drawing = drawPage(page, `${index + 1} / ${pages.length}`);
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${PAGE.width} ${PAGE.height}] /Contents ${pageNumber(index) + 1} 0 R
/Resources << /Font << /F1 3 0 R /F2 4 0 R >> >> >>`,
        `<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`,
      ];
    }),
  ];

  let file = '%PDF-1.4\n';
  let places = '0000000000 65535 f \n';
  for (const [index, object] of objects.entries()) {
    places += `${String(file.length).padStart(10, '0')} 00000 n \n`;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
  }
  const size = objects.length + 1;
  const end = `xref\n0 ${size}\n${places}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return Buffer.from(file + end, 'latin1');
}
