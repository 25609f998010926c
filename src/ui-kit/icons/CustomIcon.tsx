import { getIconType, IconType, type GlyphProps } from './icon-registry';

const Glyph = getIconType(IconType.custom);

/**
 * A glyph of the app's own icon font: "ryial" is the riyal sign.
 * @deprecated Nothing uses it; take `sarIcon`.
 */
export function CustomIcon(props: GlyphProps) {
  return <Glyph {...props} />;
}
