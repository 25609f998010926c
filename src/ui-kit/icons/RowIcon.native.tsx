import { type ColorName } from '@/foundation/theme';
import { AppIcon } from './AppIcon';

export interface RowIconProps {
  /** Vector markup, as the icon set holds it. */
  icon: string;
  /** Side of the square in design points. */
  size: number;
  /** The colour of the lines. If missing, the icon keeps its own. */
  color?: ColorName;
}

export const readRowIcon = (_icon: string, _color?: ColorName) => {};

export function RowIcon({ color, ...icon }: RowIconProps) {
  return <AppIcon {...icon} variant={color} variantType={color && 'stroke'} />;
}
