/** A PDF with a page of text, or several with the same: reports, invoices, results. Latin letters only. */
export function pdf(title: string, lines: readonly string[] = [], pages = 1): string {
  // Brackets delimit a text in PDF and a backslash escapes, so all three get a backslash in front.
  const write = (text: string) => `(${text.replace(/[\\()]/g, '\\$&')}) Tj`;
  const words = [
    'BT /F1 20 Tf 56 770 Td',
    write(title),
    '/F1 12 Tf 0 -36 Td 20 TL',
    ...lines.map((line) => `${write(line)} T*`),
    'ET',
  ].join('\n');
  const page =
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 3 0 R /Resources << /Font << /F1 4 0 R >> >> >>';
  const all = Array.from({ length: pages }, () => page);
  // The order gives the objects their numbers: 1 catalogue, 2 page list, 3 text, 4 font, pages
  // from 5. References such as `3 0 R` rely on it.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${all.map((_, at) => `${at + 5} 0 R`).join(' ')}] /Count ${pages} >>`,
    `<< /Length ${words.length} >>\nstream\n${words}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
    ...all,
  ];
  let document = '%PDF-1.4\n';
  // Offsets must be in bytes, while length counts characters; the two agree for ASCII. Each row
  // needs exactly 20 bytes, hence the padding and the space before the line break.
  const places = objects.map((object, index) => {
    const place = document.length;
    document += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}`;
  const end = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${document.length}\n%%EOF`;
  return document + table + end;
}
