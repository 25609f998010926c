import { bytesOf, download } from '../files';

export { PdfView } from './PdfView';

const known = new Map<string, Promise<number>>();

/** How many pages the PDF at this address has, or 0. The file is fetched once for that. */
export function pagesOf(address: string): Promise<number> {
  const asked = known.get(address);
  if (asked) return asked;
  const pages = (async () => {
    const [{ countPages }, file] = await Promise.all([
      import('./count-pages'),
      download(address, 'document.pdf'),
    ]);
    return countPages(await bytesOf(file));
  })();
  known.set(address, pages);
  // A failure isn't kept: the next try may have a better connection.
  pages.catch(() => known.delete(address));
  return pages.catch(() => 0);
}
