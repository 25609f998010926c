import { zlibSync } from 'fflate';
import { countPages } from './count-pages';

const bytes = (text: string) => Uint8Array.from(text, (letter) => letter.charCodeAt(0));

test('the root of the page tree gives the number of pages, plain or packed', async () => {
  const tree =
    '<< /Count 12 /Kids [3 0 R] /Resources << /Font << >> >> /Type /Pages >> << /Type/Pages /Count 5 /Parent 2 0 R >>';
  // The tree lies across the end of the first megabyte.
  const pictures = 'x'.repeat(1024 ** 2 - 40);
  expect(await countPages(bytes(`%PDF-1.4\n${pictures}\n2 0 obj\n${tree}\nendobj`))).toBe(12);

  const packed = String.fromCharCode(...zlibSync(bytes(tree)));
  expect(
    await countPages(bytes(`%PDF-1.5\n9 0 obj << /Type /ObjStm /N 2 >> stream\n${packed}\nendstream endobj`)),
  ).toBe(12);
  expect(await countPages(bytes('<html>/Type /Pages</html>'))).toBe(0);
});
