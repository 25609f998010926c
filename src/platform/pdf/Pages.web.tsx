import { type PDFPageProxy } from 'pdfjs-dist';
import { type CSSProperties, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type PagesProps } from './types';

/** Enough for a page to stay sharp on fine screens, and when the patient enlarges it a little. */
const PIXELS_ACROSS = 1640;

export function PdfPages({ uri, onLoad, onFail }: PagesProps) {
  const [pages, setPages] = useState<PDFPageProxy[]>([]);
  const show = useEffectEvent((opened: PDFPageProxy[]) => {
    setPages(opened);
    onLoad();
  });
  const fail = useEffectEvent(() => onFail());
  useEffect(() => {
    let isGone = false;
    const opening = import('./open-pdf.web').then(({ openPdf }) => openPdf(uri));
    opening.then(
      (pdf) => (isGone ? undefined : show(pdf.pages)),
      () => (isGone ? undefined : fail()),
    );
    return () => {
      isGone = true;
      opening.then(
        (pdf) => pdf.close(),
        () => {},
      );
    };
  }, [uri]);
  return (
    // The arrow keys can only scroll it if it can have the focus.
    <div style={styles.scroller} tabIndex={0}>
      {pages.map((page) => (
        <Page key={page.pageNumber} page={page} />
      ))}
    </div>
  );
}

/** Only pages near the window are drawn: a phone's browser has room for few pictures of this size. */
function Page({ page }: { page: PDFPageProxy }) {
  const frame = useRef<HTMLDivElement>(null);
  const [isNear, setIsNear] = useState(false);
  useEffect(() => {
    const place = frame.current!;
    const observer = new IntersectionObserver(([entry]) => setIsNear(entry!.isIntersecting), {
      root: place.parentElement,
      rootMargin: '100%',
    });
    observer.observe(place);
    return () => observer.disconnect();
  }, []);
  const { width, height } = page.getViewport({ scale: 1 });
  return (
    <div ref={frame} style={{ ...styles.page, aspectRatio: `${width} / ${height}` }}>
      {isNear ? <Drawing page={page} /> : null}
    </div>
  );
}

function Drawing({ page }: { page: PDFPageProxy }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useEffect(() => {
    const viewport = page.getViewport({ scale: PIXELS_ACROSS / page.getViewport({ scale: 1 }).width });
    canvas.current!.width = viewport.width;
    canvas.current!.height = viewport.height;
    const drawing = page.render({ canvas: canvas.current, viewport });
    // Stops drawing a page that was scrolled past.
    drawing.promise.catch(() => {});
    return () => drawing.cancel();
  }, [page]);
  return <canvas ref={canvas} style={styles.drawing} />;
}

const styles = {
  scroller: { flex: 1, minHeight: 0, overflowY: 'auto', padding: 8 },
  page: { maxWidth: 820, margin: '0 auto 8px', backgroundColor: 'white', boxShadow: '0 0 3px #0A132640' },
  drawing: { display: 'block', width: '100%' },
} satisfies Record<string, CSSProperties>;
