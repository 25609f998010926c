import { parse, SvgAst, type JsxAST } from 'react-native-svg';
import { type SvgProps } from './svg-props';

interface SvgMarkupProps extends SvgProps {
  /** One SVG document. */
  xml: string;
}

const drawings = new Map<string, JsxAST | null>();

// The result is kept: lists draw the same few icons often, and reading the markup costs more than drawing it.
function drawing(xml: string) {
  const known = drawings.get(xml);
  if (known !== undefined) return known;
  let read: JsxAST | null = null;
  try {
    read = parse(xml);
  } catch {
    // A broken picture leaves its place empty. The screen around it is still drawn.
  }
  drawings.set(xml, read);
  return read;
}

/** Draws vector markup at its own size. The caller's properties replace the document's attributes. */
export function SvgMarkup({ xml, ...rest }: SvgMarkupProps) {
  const given = Object.fromEntries(Object.entries(rest).filter(([, value]) => value !== undefined));
  return <SvgAst ast={drawing(xml)} override={given} />;
}
