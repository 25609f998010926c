import { parse, SvgAst, type JsxAST } from 'react-native-svg';
import { type SvgProps } from './svg-props';

interface SvgMarkupProps extends SvgProps {
  /** One SVG document. */
  xml: string;
}

const drawings = new Map<string, JsxAST | null>();

// Rows of a list draw the same few icons again and again, and reading the markup costs more than drawing it.
function drawing(xml: string) {
  const known = drawings.get(xml);
  if (known !== undefined) return known;
  let read: JsxAST | null = null;
  try {
    read = parse(xml);
  } catch {
    // A broken picture leaves its place empty; the screen around it stays.
  }
  drawings.set(xml, read);
  return read;
}

/** Draws vector markup at its own size. What the caller gives goes before the attributes of the document. */
export function SvgMarkup({ xml, ...rest }: SvgMarkupProps) {
  const given = Object.fromEntries(Object.entries(rest).filter(([, value]) => value !== undefined));
  return <SvgAst ast={drawing(xml)} override={given} />;
}
