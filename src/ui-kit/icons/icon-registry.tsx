import { SvgMarkup } from './SvgMarkup';
import { type SvgProps } from './svg-props';

/** The parts of an icon font's selection record that drawing needs. */
interface IconFontSelection {
  /** Units of the em square. */
  height: number;
  icons: { icon: { paths: string[]; width?: number }; properties: { name: string } }[];
}

export interface GlyphProps extends SvgProps {
  name: string;
  /** Font size in points. */
  size?: number;
  color?: string;
}

export enum IconType {
  custom = 'custom',
}

const glyphs = new Map<string, { xml: string; widthOfEm: number }>();

/**
 * Makes the icon font's glyphs known by their names.
 * @deprecated Nothing uses it; take `sarIcon`.
 */
export function registerCustomIconType({ height: em, icons }: IconFontSelection) {
  for (const { icon, properties } of icons) {
    const advance = icon.width ?? em;
    glyphs.set(properties.name, {
      xml: `<svg viewBox="0 0 ${advance} ${em}"><path d="${icon.paths.join('')}"/></svg>`,
      widthOfEm: advance / em,
    });
  }
}

// The record has the outlines themselves, so that the first price doesn't have to wait for a font file.
function CustomGlyph({ name, size = 12, color = 'black', ...rest }: GlyphProps) {
  const glyph = glyphs.get(name);
  if (!glyph) return null;
  return <SvgMarkup xml={glyph.xml} width={size * glyph.widthOfEm} height={size} fill={color} {...rest} />;
}

const components = { [IconType.custom]: CustomGlyph };

/** @deprecated Nothing uses it; take `sarIcon`. */
export const getIconType = (type: IconType) => components[type];
