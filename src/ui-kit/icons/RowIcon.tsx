import { StyleSheet, type ViewStyle } from 'react-native';
import { height } from '@/foundation/sizing';
import { LIGHT_COLORS, useColors, type ColorName } from '@/foundation/theme';
import { PlainView } from '@/ui-kit/view/Plain';
import { type RowIconProps } from './RowIcon.native';

const styles = new Map<string, ViewStyle>();

/** The address of the drawing as a document of its own. */
function addressOf(icon: string, stroke?: string) {
  const root = stroke ? `<svg stroke="${stroke}"` : '<svg';
  const rest = stroke ? icon.replace(/ stroke="[^"]*"/, '') : icon;
  const markup = rest.replace('<svg', `${root} xmlns="http://www.w3.org/2000/svg"`);
  return `data:image/svg+xml,${encodeURIComponent(markup)}`;
}

const read: HTMLImageElement[] = [];

/** Reads an icon before the first row needs it. For browsers that takes as long as drawing a whole row. */
export function readRowIcon(icon: string, color?: ColorName) {
  const image = new Image();
  image.src = addressOf(icon, color && LIGHT_COLORS[color]);
  // Without a variable that holds it, the browser would drop the picture.
  read.push(image);
}

/** The icon as a background. It is in a style sheet, so that the browser reads it once for all rows. */
function styleOf(icon: string, side: number, stroke?: string) {
  const key = `${side} ${stroke} ${icon}`;
  const known = styles.get(key);
  if (known) return known;
  const backgroundImage = `url("${addressOf(icon, stroke)}")`;
  const { image } = StyleSheet.create({
    image: { width: side, height: side, backgroundSize: 'contain', backgroundImage } as ViewStyle,
  });
  styles.set(key, image);
  return image;
}

/** An icon for the rows of long lists, which can't change. Browsers paint it much faster than a drawing. */
export function RowIcon({ icon, size, color }: RowIconProps) {
  const colors = useColors();
  return <PlainView style={styleOf(icon, height(size), color && colors[color])} />;
}
