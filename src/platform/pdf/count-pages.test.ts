import { zlibSync } from 'fflate';
import { countPages } from './count-pages';

const bytes = (text: string) => Uint8Array.from(text, (letter) => letter.charCodeAt(0));

test('the root of the page tree gives the number of pages, plain or packed', () => {
  const tree =
    '<< /Count 12 /Kids [3 0 R] /Resources << /Font << >> >> /Type /Pages >> << /Type/Pages /Count 5 /Parent 2 0 R >>';
  expect(countPages(bytes(`%PDF-1.4\n2 0 obj\n${tree}\nendobj`))).toBe(12);

  const packed = String.fromCharCode(...zlibSync(bytes(tree)));
  expect(
    countPages(bytes(`%PDF-1.5\n9 0 obj << /Type /ObjStm /N 2 >> stream\n${packed}\nendstream endobj`)),
  ).toBe(12);
  expect(countPages(bytes('<html>/Type /Pages</html>'))).toBe(0);
});
